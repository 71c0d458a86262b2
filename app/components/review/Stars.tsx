import { Iconfont } from 'app/components/kit/Iconfont';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';

const STARS = [1, 2, 3, 4, 5];

/** A rating as stars. */
export const Stars = ({ score = 5 }: { score?: number }) => (
  // Without `accessible`, Android ignores views that only group others, and their label.
  <View style={styles.row} accessible accessibilityRole="image" accessibilityLabel={`${Math.floor(score)}星`}>
    {STARS.map((star) => (
      <Iconfont
        key={star}
        type={star <= score ? 'ic-review-selected' : 'ic-review-regular'}
        size={12}
        color={star <= score ? colors.red : colors.outline}
      />
    ))}
  </View>
);

const styles = createStyles({ row: { flexDirection: 'row', gap: 2 } });
