import { Alert } from 'app/components/dialog/Alert';
import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Remind } from 'app/components/dialog/Remind';
import { SkuCheckBox } from 'app/components/item/SkuCheckBox';
import { Button } from 'app/components/kit/Button';
import { FoldView } from 'app/components/kit/FoldView';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { Link } from 'app/components/links/Link';
import { Empty } from 'app/components/list/Empty';
import { Toast } from 'app/components/overlay/Toast';
import { PromotionTag } from 'app/components/promotion/PromotionTag';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useState } from 'react';
import { Sample } from './Sample';

const options = ['云母白', '星空灰', '深海蓝', '曜石黑', '香槟金', '薄荷绿', '樱花粉'];

export default function Miscellaneous() {
  const [open, setOpen] = useState<'alert' | 'remind'>();
  const [selected, setSelected] = useState(options[0]);
  const close = () => setOpen(undefined);
  return (
    <>
      <Sample name="FullButton">
        <FullButton text="保存" />
        <FullButton text="保存（未填完）" isDisabled />
      </Sample>
      <Sample name="SkuCheckBox" row>
        {options.map((name, position) => (
          <SkuCheckBox
            key={name}
            style={styles.chip}
            checked={name === selected}
            noStock={position === 3}
            disabled={position === 4}
            onchange={(checked) => setSelected(checked ? name : '')}
          >
            <Text style={{ color: name === selected ? colors.white : colors.ink }}>{name}</Text>
          </SkuCheckBox>
        ))}
      </Sample>
      <Sample name="PromotionTag" row>
        <PromotionTag>满减</PromotionTag>
        <PromotionTag>直降</PromotionTag>
      </Sample>
      <Sample name="Link" row>
        <Link path="AboutUs">
          <Text style={styles.link}>关于我们</Text>
        </Link>
      </Sample>
      <Sample name="FoldView" style={styles.padded}>
        <FoldView
          style={styles.row}
          component={({ toggleVisible, visible }) => (
            <Button size="small" onClick={toggleVisible}>
              {visible ? '收起' : '展开'}
            </Button>
          )}
        >
          {[...options, ...options].map((name, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
            <Text key={position} style={styles.word}>
              {name}
            </Text>
          ))}
        </FoldView>
      </Sample>
      <Sample name="打开" row>
        <Button onClick={() => PrimaryAlert('确定要删除吗?', () => Toast.info('已删除'))}>
          PrimaryAlert
        </Button>
        <Button onClick={() => setOpen('alert')}>Alert</Button>
        <Button onClick={() => setOpen('remind')}>Remind</Button>
      </Sample>
      <Sample name="Empty">
        <Empty />
      </Sample>
      <Alert visible={open === 'alert'} pressCancel={close} pressConfirm={close}>
        任意内容，共{options.length}件
      </Alert>
      <Remind
        visible={open === 'remind'}
        title="秒杀提醒"
        explain="开抢前5分钟，我们会给您发送短信提醒"
        defaultValue="13800000001"
        handleCancel={close}
        handleConfirm={(mobile) => {
          close();
          Toast.info(mobile);
        }}
      />
    </>
  );
}

const styles = createStyles({
  link: { color: colors.accent },
  chip: { width: 88, height: 36 },
  row: { height: 26 },
  word: { height: 20, marginRight: 12, marginBottom: 6 },
  padded: { alignItems: 'flex-start', padding: 12 },
});
