import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { levels } from 'app/domain/member/levels';
import { images } from 'app/images/index';
import { View } from 'react-native';
import { CardPanel } from '../me/CardPanel';
import { UserPage } from '../me/header/UserPage';
import { useMemberRequest } from '../me/header/useMemberRequest';
import { MemberBenefits } from './MemberBenefits';

/** Narrower windows don't have room for four wide cells. */
const NARROW_WINDOW_WIDTH = 362;

/** Lists the requirements and benefits of each member level. */
export default function MemberLevelDescription() {
  useRefetchOn('stale', useMemberRequest().refetch);
  const cellWidth = getWindowWidth() < NARROW_WINDOW_WIDTH ? 80 : 90;
  return (
    <UserPage showGoBack showPointsMallOnly>
      <CardPanel title="会员特权说明">
        {levels.map(({ level, icon, label, equities }) => (
          <View key={level} style={styles.level}>
            <View style={styles.head}>
              <Image source={images[icon]} style={styles.icon} />
              <Text style={font.heading}>等级V{level}</Text>
              <Text style={styles.label}>{label}</Text>
            </View>
            <MemberBenefits equities={equities} cellWidth={cellWidth} />
          </View>
        ))}
      </CardPanel>
    </UserPage>
  );
}

const styles = createStyles({
  level: { gap: space.lg, paddingVertical: space.lg, borderTopWidth: 1, borderTopColor: colors.line },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingHorizontal: space.md },
  icon: { width: 22, height: 22 },
  label: { ...font.note, marginLeft: 'auto' },
});
