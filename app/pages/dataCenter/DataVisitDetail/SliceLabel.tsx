import { colors } from 'app/components/style/theme';
import type { PieArcDatum } from 'd3-shape';
import { Text } from 'react-native-svg';

/** From the middle: far enough out for the labels of small neighbours. */
const DISTANCE = 76;

/** Slices of a hundredth and less have no room for one. */
export function SliceLabel({ slice, share }: { slice: PieArcDatum<unknown>; share: number }) {
  if (share <= 100) return null;
  const angle = (slice.startAngle + slice.endAngle) / 2 - Math.PI / 2;
  return (
    <Text
      x={DISTANCE * Math.cos(angle)}
      y={DISTANCE * Math.sin(angle) + 5}
      fontSize={14}
      fill={colors.white}
      textAnchor="middle"
    >
      {`${share / 100}%`}
    </Text>
  );
}
