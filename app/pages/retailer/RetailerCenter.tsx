import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { settings } from 'app/core/settings';
import type { RetailerRankInfo } from 'app/domain/retailer';
import { getAdjustmentText, isJunior } from 'app/domain/retailer/growth';
import { type ImageName, images } from 'app/images';
import { CardPanel } from 'app/pages/me/CardPanel';
import { UserPage } from 'app/pages/me/header/UserPage';
import { View } from 'react-native';
import { MyGrowValueCard } from './MyGrowValueCard';

/** A promoter's grade, with its benefits and requirements. */
export default function RetailerCenter() {
  const request = useStoreRequest({ type: 'retailer/loadRetailerInfo' }, ({ retailer }) => retailer.info, {
    refetchOn: 'stale',
  });
  return (
    <UserPage showGoBack title="权益说明" disableRetailerClick onRefresh={request.refetch}>
      <AsyncContent {...request} empty={<GradeCards info={{}} />}>
        {(info) => <GradeCards info={info} />}
      </AsyncContent>
    </UserPage>
  );
}

interface CardProps {
  info: Partial<RetailerRankInfo>;
}

const GradeCards = ({ info }: CardProps) => (
  <>
    <MyGrowValueCard info={info} />
    <SeniorRightsCard info={info} />
    <UpgradeRulesCard info={info} />
    {!isJunior(info) && <ScanWechatCode />}
  </>
);

const RIGHTS: { icon: ImageName; text: string }[] = [
  { icon: 'user/z-high-commission-ratio', text: '高佣金比例' },
  { icon: 'user/z-vip-exclusive-customer-service', text: 'VIP专属客服' },
  { icon: 'user/z-limited-time-special-machine', text: '限时特价机' },
];

const SeniorRightsCard = ({ info }: CardProps) => (
  <CardPanel title="高级曜推客权益">
    <View style={styles.rights}>
      {RIGHTS.map(({ icon, text }) => (
        <View key={text} style={styles.right}>
          <Image source={images[icon]} style={styles.rightIcon} />
          <Text style={font.small}>{text}</Text>
        </View>
      ))}
    </View>
    <Text numberOfLines={3} style={styles.lastMonth}>
      您上月销售额为<Text style={styles.amount}>{amountFormat(info.lastMonthTotal)}元，</Text>
      {getAdjustmentText(info)}
    </Text>
  </CardPanel>
);

const UpgradeRulesCard = ({ info: { upSalesFee, demoteSalesFee } }: CardProps) => (
  <CardPanel title="曜推客升级规则">
    <View style={styles.rules}>
      <Text numberOfLines={3} style={font.note}>
        1.每月1日更新数据，若本月实际付款金额达到{amountFormat(upSalesFee)}元, 次月1日晋级为高级曜推客。
      </Text>
      <Text numberOfLines={3} style={font.note}>
        2.若本月实际付款金额未达到{amountFormat(demoteSalesFee)}元, 次月1日降级为初级曜推客。
      </Text>
    </View>
  </CardPanel>
);

const ScanWechatCode = () => (
  <CardPanel title="微信扫码进群">
    <View style={styles.group}>
      <Image source={{ uri: settings.promotersGroupCode }} style={styles.code} />
      <Text style={font.note}>扫码添加微店管家好友并备注高级曜推客</Text>
    </View>
  </CardPanel>
);

const styles = createStyles({
  rights: { flexDirection: 'row' },
  right: { flex: 1, alignItems: 'center', gap: space.sm },
  rightIcon: { width: 44, height: 44 },
  lastMonth: { ...font.note, padding: space.md, lineHeight: 18, textAlign: 'center' },
  amount: { color: colors.accent },
  rules: { gap: space.sm, paddingHorizontal: space.md, paddingBottom: space.md },
  group: { alignItems: 'center', gap: space.sm, paddingBottom: space.lg },
  code: { width: 148, height: 148 },
});
