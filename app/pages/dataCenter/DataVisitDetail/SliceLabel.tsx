import { colors } from 'app/components/style/theme';
import type { PieArcDatum } from 'd3-shape';
import { Text } from 'react-native-svg';

/** Distance from the center. Closer to it, the labels of small neighboring slices would overlap. */
const DISTANCE = 76;

/** Label of a slice. Slices of up to 1 % have none, because they are too small. */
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
