import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { numberRule } from 'app/core/regexRules';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ScoreInfo } from 'app/domain/checkout';
import { View } from 'react-native';

/** Lets the buyer pay for a part of the order with points. */
export function ScoreSection() {
  const points = useAppState(({ preorder }) => preorder.scoreInfo);
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Text style={styles.title}>积分抵扣</Text>
        {points && points.score > 0 && points.maxScore > 0 ? (
          <PointsInput points={points} />
        ) : (
          <Text style={font.aside}>暂无可用积分</Text>
        )}
      </View>
    </View>
  );
}

function PointsInput({ points: { score, maxScore, scoreWorth, usePoint } }: { points: ScoreInfo }) {
  const dispatch = useDispatch();
  const use = (text: string) => {
    if (text === '' || numberRule.test(text))
      dispatch({ type: 'preorder/updateScoreInfo', usePoint: Number(text) });
  };
  const worth = scoreWorth ? maxScore / scoreWorth : 0;
  return (
    <View style={styles.points}>
      <View style={styles.use}>
        <Text style={font.body}>使用</Text>
        <ControlledTextInput
          value={String(usePoint)}
          keyboardType="numeric"
          selectTextOnFocus
          placeholder="请输入"
          accessibilityLabel="使用积分"
          style={styles.input}
          onChange={use}
        />
        <Text style={font.body}>分</Text>
      </View>
      <Text numberOfLines={2} style={styles.rest}>
        您有{score}积分，最高可用{maxScore}积分抵扣{worth}元
      </Text>
    </View>
  );
}

const styles = createStyles({
  section: { paddingHorizontal: space.md, backgroundColor: colors.white },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingVertical: space.sm },
  title: { ...font.body, flexGrow: 1, flexShrink: 0 },
  points: { flexShrink: 1, alignItems: 'flex-end', gap: space.xs },
  rest: { ...font.note, lineHeight: 16, textAlign: 'right' },
  use: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  input: {
    width: 80,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: theme.radius_sm,
  },
});
