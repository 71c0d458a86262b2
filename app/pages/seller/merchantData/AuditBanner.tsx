import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { AuditStatus, type O2OCustomerDetail } from 'app/domain/merchant';
import { View } from 'react-native';

const INSTRUCTIONS =
  '请您根据公司资质类型如实提交店铺收款与开票信息，开票信息明细需与营业执照信息完全一致，否则店铺销售所得佣金及货款无法入账、开票！';

function getBannerLines({ status = AuditStatus.open, rejectReason = '' }: O2OCustomerDetail): string[] {
  switch (Number(status)) {
    case AuditStatus.approved:
      return [];
    case AuditStatus.open:
      return [INSTRUCTIONS];
    case AuditStatus.underReview:
      return ['审核中', '您提交的店铺收款与开票信息正在审核过程中，请耐心等待！'];
    default:
      return ['审核未通过！', `拒绝原因：${rejectReason}`];
  }
}

/** Shows the status of the review of the shop's data. */
export function AuditBanner({ detail }: { detail: O2OCustomerDetail }) {
  const lines = getBannerLines(detail);
  if (lines.length === 0) return null;
  return (
    <View style={styles.banner}>
      <Iconfont type="info" size={16} color={colors.orange} />
      <View style={styles.lines}>
        {lines.map((line) => (
          <Text key={line} numberOfLines={6} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = createStyles({
  banner: { flexDirection: 'row', gap: space.sm, padding: space.md, backgroundColor: colors.yellowPale },
  lines: { flex: 1, gap: space.xs },
  line: { ...font.small, lineHeight: 18 },
});
