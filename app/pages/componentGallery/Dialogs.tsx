import { alert } from 'app/components/dialog/alertDialog';
import { DialogBox } from 'app/components/dialog/DialogBox';
import { showDialog } from 'app/components/dialog/dialogStack';
import { Modal } from 'app/components/dialog/Modal';
import { prompt } from 'app/components/dialog/prompt';
import {
  DialogCheckedIcon,
  getDialogTitleStyle,
  showCommonDialog,
} from 'app/components/dialog/showCommonDialog';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { wait } from 'app/core/wait';
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from './Sample';

const buttons = [{ name: '取消' }, { name: '确定', primary: true }];
const simulateRequest = () => wait(2000);

const openSheet = (level = 1) =>
  showModalQueue({
    renderContent: ({ hide }) => (
      <View style={styles.sheet}>
        <Text>{`第 ${level} 层`}</Text>
        <Button onClick={() => openSheet(level + 1)}>再开一层</Button>
        <Button
          onClick={() => alert('', '确定要删除吗?', [{ text: '取消' }, { text: '确定', type: 'warning' }])}
        >
          提示
        </Button>
        <Button type="primary" onClick={hide}>
          关闭
        </Button>
      </View>
    ),
  });

export default function Dialogs() {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Sample name="DialogBox" style={styles.boxes}>
        <DialogBox buttons={buttons}>
          <DialogCheckedIcon />
          <Text style={getDialogTitleStyle()}>提现申请已提交</Text>
        </DialogBox>
        <DialogBox buttons={buttons} isLoading>
          <Text style={getDialogTitleStyle()}>正在处理</Text>
        </DialogBox>
        <DialogBox buttons={[{ name: '取消' }, { name: '删除', primary: true, warning: true }]}>
          <Text style={getDialogTitleStyle()}>确定要删除吗?</Text>
        </DialogBox>
      </Sample>
      <Sample name="打开" row>
        <Button
          onClick={() =>
            alert('退出', '确定退出应用么?', [{ text: '取消' }, { text: '确定', type: 'warning' }])
          }
        >
          alert
        </Button>
        <Button
          onClick={() => alert('活动规则', '每位会员每天可以参加一次。'.repeat(80), [{ text: '知道了' }])}
        >
          long alert
        </Button>
        <Button
          onClick={() =>
            prompt(
              '设置邮箱',
              '',
              [{ text: '取消' }, { text: '确定', type: 'primary', onPress: Toast.info }],
              'a@b.cn',
            )
          }
        >
          prompt
        </Button>
        <Button
          onClick={() =>
            showCommonDialog({ text: '绑定成功', errorText: '银行卡信息有误', cancelable: true })
          }
        >
          showCommonDialog
        </Button>
        <Button
          onClick={() =>
            showDialog({
              renderContent: () => <Text style={getDialogTitleStyle()}>确认后等待两秒</Text>,
              actions: [{ name: '取消' }, { name: '提交', primary: true, handler: simulateRequest }],
            })
          }
        >
          showDialog
        </Button>
        <Button onClick={() => openSheet()}>showModalQueue</Button>
        <Button onClick={() => setVisible(true)}>Modal</Button>
        <Button onClick={() => Toast.success('已加入购物车')}>Toast</Button>
      </Sample>
      <Modal
        visible={visible}
        title="选择送货时间"
        maskClosable
        onClose={() => setVisible(false)}
        footer={[
          { text: '关闭', onPress: () => setVisible(false) },
          { text: '提示', onPress: () => Toast.info('提示在上层') },
        ]}
      >
        <Button onClick={() => openSheet()}>打开底部弹层</Button>
      </Modal>
    </>
  );
}

const styles = createStyles({
  boxes: { alignItems: 'center', gap: space.md, padding: space.md, backgroundColor: colors.mask },
  sheet: { gap: space.md, padding: space.lg, backgroundColor: colors.white },
});
