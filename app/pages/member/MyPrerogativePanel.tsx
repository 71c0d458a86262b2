import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { MemberInfo } from 'app/domain/member';
import { getMemberGrowth } from 'app/domain/member/growth';
import { View } from 'react-native';
import { CardPanel } from '../me/CardPanel';
import { MemberBenefits } from './MemberBenefits';

/** The member's level, with the progress to the next one and its benefits. */
export function MyPrerogativePanel({ member }: { member: Partial<MemberInfo> }) {
  const { navigate } = useNavigation();
  const { grade, growthValue, next, progress, equities } = getMemberGrowth(member);
  return (
    <CardPanel
      title="我的特权"
      link={{ text: '更多特权', onPress: () => navigate('MemberLevelDescription') }}
    >
      <View style={styles.content}>
        <View style={styles.levels}>
          <Level level={grade} isReached />
          <Text style={styles.growth}>当前成长值：{growthValue}</Text>
          {next && <Level level={next.level} />}
        </View>
        <View style={styles.track}>
          <View style={[styles.done, { width: `${progress * 100}%` }]} />
        </View>
        {next && (
          <Text style={styles.missing}>
            距离升级V{next.level}会员还剩{next.missing}成长值
          </Text>
        )}
        <MemberBenefits
          equities={equities}
          cellWidth={getTileWidth(getWindowWidth() - 2 * (space.md + space.md), 3)}
        />
      </View>
    </CardPanel>
  );
}

const Level = ({ level, isReached = false }: { level: number; isReached?: boolean }) => (
  <View style={[styles.level, isReached && styles.reached]}>
    <Text style={styles.levelText}>V{level}</Text>
  </View>
);

const SIZE = 32;

const styles = createStyles({
  content: { gap: space.md, paddingHorizontal: space.md, paddingBottom: space.lg },
  levels: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  level: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.inkSoft,
  },
  reached: { backgroundColor: colors.accent },
  levelText: { ...font.heading, color: colors.white },
  growth: { ...font.body, flex: 1, textAlign: 'center' },
  track: { height: 10, overflow: 'hidden', borderRadius: 5, backgroundColor: colors.line },
  done: { height: 10, borderRadius: 5, backgroundColor: colors.accent },
  missing: { ...font.note, marginBottom: space.sm, textAlign: 'center' },
});
