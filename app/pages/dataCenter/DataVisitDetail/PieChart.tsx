import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { TerminalShare } from 'app/domain/report';
import { channels, subTerminals } from 'app/domain/report/channels';
import { dataFormat } from 'app/domain/report/dataFormat';
import { arc, type PieArcDatum, pie } from 'd3-shape';
import { View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { SliceLabel } from './SliceLabel';

const SIZE = 250;
const MARGIN = 12;
const palette = [
  colors.accent,
  colors.red,
  colors.violet,
  colors.yellow,
  colors.green,
  colors.gold,
  '#ef6623',
];

interface PieChartProps {
  data: readonly TerminalShare[];
  y: 'pvRate' | 'uvRate';
}

/** Shows how a metric is distributed among the channels. */
export function PieChart({ data, y }: PieChartProps) {
  const share = (row: TerminalShare) => row[y] ?? 0;
  const slices = pie<TerminalShare>().value(share).sort(null)([...data]);
  const shape = arc<PieArcDatum<TerminalShare>>()
    .innerRadius(0)
    .outerRadius(SIZE / 2 - MARGIN);
  return (
    <View style={styles.chart}>
      <Svg width={SIZE} height={SIZE}>
        <G x={SIZE / 2} y={SIZE / 2}>
          <Circle r={SIZE / 2 - 1} fill="none" stroke={colors.line} />
          {slices.map((slice, index) => (
            <Path
              key={slice.data.subTerminal}
              d={shape(slice) ?? ''}
              fill={palette[index % palette.length]}
            />
          ))}
          {slices.map((slice) => (
            <SliceLabel key={slice.data.subTerminal} slice={slice} share={share(slice.data)} />
          ))}
        </G>
      </Svg>
      <View style={styles.legend}>
        {data.map((row, index) => (
          <View key={row.subTerminal} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor: palette[index % palette.length] }]} />
            <Text style={font.small}>
              {getChannelName(row)} {share(row) ? dataFormat('rate', share(row)) : ''}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const getChannelName = ({ subTerminal }: TerminalShare) => {
  const index = subTerminals.indexOf(subTerminal);
  return index > 0 ? channels[index] : '';
};

const styles = createStyles({
  chart: { alignItems: 'center', gap: space.lg, paddingVertical: space.lg, backgroundColor: colors.white },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
