import { Button } from 'app/components/kit/Button';
import { Picker } from 'app/components/kit/picker/Picker';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { runAsPreload } from 'app/core/store/effectRuns';
import { useDispatch } from 'app/core/store/hooks';
import type { VisitChartType, VisitMetric } from 'app/domain/report';
import { channels, subTerminals } from 'app/domain/report/channels';
import { useState } from 'react';
import { View } from 'react-native';
import { ComparedDayPicker, formatDay, subtractDays } from './ComparedDayPicker';
import { CHART_HEIGHT } from './chartScale';
import { LineChart } from './LineChart';
import { PieChart } from './PieChart';
import { VisitSummary } from './VisitSummary';

export interface Params {
  type: VisitMetric;
}

const names: Record<VisitMetric, { title: string; yAxis: string; share: 'pvRate' | 'uvRate' }> = {
  pv: { title: '浏览量', yAxis: '浏览量', share: 'pvRate' },
  uv: { title: '访客数', yAxis: '访问量', share: 'uvRate' },
};

const charts: { name: VisitChartType; text: string }[] = [
  { name: 'trendChart', text: '分时趋势图' },
  { name: 'sumTrendChart', text: '累计趋势图' },
  { name: 'terminalPieChart', text: '渠道分布图' },
];

const channelOptions = channels.map((label, value) => ({ label, value }));

/** Today's visitors or page views, by hour and by channel. */
export default function DataVisitDetail({ params }: ScreenProps<Params>) {
  const type: VisitMetric = params.type === 'uv' ? 'uv' : 'pv';
  const { title, yAxis, share } = names[type];
  const dispatch = useDispatch();
  const [yesterday, setYesterday] = useState(() => subtractDays(new Date(), 1));
  const [chart, setChart] = useState<VisitChartType>('trendChart');
  const [channel, setChannel] = useState(0);
  /** The day to compare with, unless it is yesterday. This way, "yesterday" stays correct after midnight. */
  const [selectedDay, setSelectedDay] = useState<Date>();
  const day = selectedDay ?? yesterday;
  const isPie = chart === 'terminalPieChart';
  const subTerminal = subTerminals[isPie ? 0 : channel];

  const createLoadAction = (name: VisitChartType, date = day, cache?: boolean) =>
    ({
      type: 'dataCenter/getChartData',
      payload: { type: name, extra: { dateCompared: formatDay(date), cache } },
    }) as const;
  const recalculate = async () => {
    await dispatch({ type: 'dataCenter/getVisitAnalytic', payload: { cache: false } });
    for (const { name } of charts) await dispatch(createLoadAction(name, day, false));
  };
  useRefetchOn('stale', async () => {
    const newYesterday = subtractDays(new Date(), 1);
    // Load the new chart before showing its day, so that the previous one stays if this fails.
    await runAsPreload(() => dispatch(createLoadAction(chart, selectedDay ?? newYesterday)));
    setYesterday(newYesterday);
  });

  const request = useStoreRequest(createLoadAction(chart), ({ dataCenter }) => dataCenter.visit);
  const visit = request.data;
  const trend = visit.trendChart[formatDay(day)];
  const lineProps = { subTerminal, y: type, yAxis };
  return (
    <Screen
      headerTitle={title}
      rightButton={
        !isPie && (
          <Picker title="选择渠道" data={channelOptions} value={channel} onChange={setChannel}>
            <Picker.PickerItem hitSlop={space.md}>
              <Text style={font.body}>{channels[channel]}</Text>
            </Picker.PickerItem>
          </Picker>
        )
      }
    >
      <ScrollView refreshControl={<RefreshControl onRefresh={recalculate} />}>
        <VisitSummary type={type} subTerminal={subTerminal} onRefresh={recalculate} />
        <View style={styles.charts}>
          {charts.map(({ name, text }) => (
            <Button
              key={name}
              size="small"
              type={name === chart ? 'primary' : 'default'}
              onClick={() => setChart(name)}
            >
              {text}
            </Button>
          ))}
        </View>
        <View style={styles.chart}>
          {chart === 'trendChart' && (
            <AsyncContent {...request} data={trend}>
              {({ data, compared }) => (
                <LineChart {...lineProps} data={data} comparedData={compared} maxAxisXSticks={9} />
              )}
            </AsyncContent>
          )}
          {chart === 'sumTrendChart' && (
            <AsyncContent {...request} data={visit.sumTrendChart}>
              {({ data }) => <LineChart {...lineProps} data={data} maxAxisXSticks={6} />}
            </AsyncContent>
          )}
          {isPie && (
            <AsyncContent {...request} data={visit.terminalPieChart}>
              {({ data }) => <PieChart data={data} y={share} />}
            </AsyncContent>
          )}
        </View>
        {chart === 'trendChart' && (
          <ComparedDayPicker
            date={day}
            yesterday={yesterday}
            onChange={(date) => setSelectedDay(formatDay(date) === formatDay(yesterday) ? undefined : date)}
          />
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  charts: { flexDirection: 'row', justifyContent: 'center', gap: space.md, padding: space.md },
  /** Reserve the height while another chart loads, to avoid a layout shift. */
  chart: { minHeight: CHART_HEIGHT, backgroundColor: colors.white },
});
