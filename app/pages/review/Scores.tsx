import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';
import type { ReviewScores } from './useReviewForm';

const TITLES = { describe: '商品描述', express: '物流配送', service: '服务态度' };
const KEYS = ['describe', 'express', 'service'] as const;
const STARS = [1, 2, 3, 4, 5];

interface ScoresProps {
  scores: ReviewScores;
  onChange: (change: Partial<ReviewScores>) => void;
}

/** Lets the user rate the item, its delivery and the service with one to five stars each. */
export const Scores = ({ scores, onChange }: ScoresProps) => (
  <View style={styles.box}>
    {KEYS.map((key) => (
      <View key={key} style={styles.row}>
        <Text style={styles.title}>{TITLES[key]}</Text>
        {STARS.map((star) => {
          const isLit = star <= scores[key];
          return (
            <TouchableOpacity
              key={star}
              style={styles.star}
              onPress={() => onChange({ [key]: star })}
              accessibilityLabel={`${TITLES[key]}${star}星`}
            >
              <Iconfont
                type={isLit ? 'ic-review-selected' : 'ic-review-regular'}
                size={22}
                color={isLit ? colors.red : colors.inkFaint}
              />
            </TouchableOpacity>
          );
        })}
      </View>
    ))}
  </View>
);

const styles = createStyles({
  box: {
    paddingHorizontal: space.md,
    paddingTop: space.sm,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { ...font.body, marginRight: space.md },
  star: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
});
