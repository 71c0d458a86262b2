import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ReportSummary } from 'app/domain/report';
import { dataFormat, type MetricType } from 'app/domain/report/dataFormat';
import { images } from 'app/images';
import { StyleSheet, View } from 'react-native';

type Metric = 'pv' | 'uv' | 'orderFee' | 'orderCount' | 'payFeePerUser' | 'orderToPayTakeRate';

const metrics: { name: Metric; title: string; type?: MetricType }[] = [
  { name: 'pv', title: '浏览量' },
  { name: 'uv', title: '访客数' },
  { name: 'orderFee', title: '下单金额', type: 'price' },
  { name: 'orderCount', title: '下单量' },
  { name: 'payFeePerUser', title: '客单价', type: 'price' },
  { name: 'orderToPayTakeRate', title: '下单转化率', type: 'rate' },
];

/** Today's values of the most important metrics, next to yesterday's. */
export default function DataCenter() {
  const request = useStoreRequest({ type: 'dataCenter/getAll' }, ({ dataCenter }) => dataCenter.center, {
    refetchOn: 'stale',
  });
  return (
    <Screen headerTitle="数据中心">
      <AsyncContent {...request}>{(summary) => <Summary {...summary} />}</AsyncContent>
    </Screen>
  );
}

const Summary = (summary: Partial<ReportSummary>) => (
  <ScrollView>
    <View style={styles.banner}>
      <Image source={images['user/user-center']} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <Total title="今日成交总额" text={dataFormat('price', summary.payFee)} />
      <View style={styles.divider} />
      <Total title="今日成交订单数" text={dataFormat('default', summary.payCount)} />
    </View>
    <Text style={styles.title}>
      今日数据<Text style={font.note}>{`\u2002(更新时间${summary.summaryAt ?? ''})`}</Text>
    </Text>
    <View style={styles.metrics}>
      {metrics.map(({ name, title, type }) => (
        <View key={name} style={styles.metric}>
          <Text style={font.note}>{title}</Text>
          <Text style={font.headline}>{dataFormat(type, summary[name])}</Text>
          <Text style={font.note}>昨日{dataFormat(type, summary[`${name}Yesterday`])}</Text>
        </View>
      ))}
    </View>
  </ScrollView>
);

const Total = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.total}>
    <Text style={styles.totalTitle}>{title}</Text>
    <Text style={styles.totalText}>{text}</Text>
  </View>
);

const styles = createStyles({
  banner: { flexDirection: 'row', alignItems: 'center', height: 120 },
  divider: { width: 1, height: 44, backgroundColor: colors.white },
  total: { flex: 1, alignItems: 'center', gap: space.sm },
  totalTitle: { ...font.body, color: colors.white },
  totalText: { ...font.headline, fontWeight: '600', color: colors.white },
  title: { ...font.heading, padding: space.md },
  metrics: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: colors.white },
  metric: {
    width: '50%',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.lg,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
});
