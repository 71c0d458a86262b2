/*
 * Draws the dark card under the user's name, which shows memberships and links to their benefits.
 * The account state in the store picks one of three contents: a retry while the roles aren't
 * known, two columns for promoters, or the member level with a single link. All three sit in the
 * same `Card` frame, so switching between them doesn't move the page below. The level comes from a
 * separate member request and can appear later than the rest.
 */
import { InlineLoadError } from 'app/components/errors/InlineLoadError';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useMemberRequest } from './useMemberRequest';

interface UserHeaderBlackCardProps {
  /** Shows only the link to the points shop, for screens that already explain the membership. */
  showPointsMallOnly?: boolean;
  /** Disables the link to the promoter benefits. Set this on the screen that the link opens. */
  disableRetailerClick?: boolean;
}

/** The user's memberships, with links to their benefits. */
export function UserHeaderBlackCard({
  showPointsMallOnly = false,
  disableRetailerClick = false,
}: UserHeaderBlackCardProps) {
  const { navigate } = useNavigation();
  const { isRetailer, isBuildState } = useAppState(({ user }) => user);
  // This has to come before the check of `isRetailer`, which says nothing reliable until the
  // account is built. All hooks of this component are above it, since React needs them called in
  // the same order on every render.
  if (!isBuildState) return <AccountLoadError />;
  // A promoter on a screen with `showPointsMallOnly` skips this branch and gets the same card as
  // other members. With `disableRetailerClick`, the second button stays visible but a tap does
  // nothing, because `||` stops before `navigate`.
  if (isRetailer && !showPointsMallOnly)
    return (
      <Card>
        <View style={styles.column}>
          <Text style={styles.title}>曜岑会员</Text>
          <CardButton text="会员权益" onPress={() => navigate('MemberCenter')} />
        </View>
        <View style={styles.line} />
        <View style={styles.column}>
          <Text style={styles.title}>曜推客</Text>
          <CardButton text="曜推客权益" onPress={() => disableRetailerClick || navigate('RetailerCenter')} />
        </View>
      </Card>
    );
  // `MemberLevel` may render nothing. The tip beside it has `flex: 1`, so it fills the gap and the
  // button stays at the right edge.
  return (
    <Card>
      <MemberLevel />
      <View style={styles.tip}>
        <Text style={styles.tipText}>曜岑会员</Text>
        <Text style={styles.tipText}>享更多优惠</Text>
      </View>
      {showPointsMallOnly ? (
        <CardButton text="积分商城" onPress={() => navigate('IntegralMall')} />
      ) : (
        <CardButton text="会员权益" onPress={() => navigate('MemberCenter')} />
      )}
    </Card>
  );
}

/**
 * The frame has a fixed height of 48, so it takes the same room when its children are empty.
 */
const Card = ({ children }: { children: ReactNode }) => (
  <FixedTextScale>
    <View style={styles.card}>{children}</View>
  </FixedTextScale>
);

/** Shown if the account failed to load, because the card's content depends on the user's roles. */
function AccountLoadError() {
  const dispatch = useDispatch();
  // While either request runs, the card is empty instead of showing an error. The retry starts
  // only `user/getUserLevel`, and the error returns if loading ends with the account still not
  // built.
  const isLoading = useLoading('user/getUserLevel', 'user/getUserInfo');
  return (
    <Card>
      {!isLoading && (
        <InlineLoadError style={styles.title} onRetry={() => dispatch({ type: 'user/getUserLevel' })} />
      )}
    </Card>
  );
}

/**
 * Growth of exactly 50000 is shown as it is, while 50001 becomes "50000+".
 */
const MAX_GROWTH_SHOWN = 50_000;

/** Shows no level until the member record has loaded. */
function MemberLevel() {
  // A grade that is already there stays visible during a reload or after a failed one. If the
  // request ended without an error and without a grade, the level falls back to V1 with a growth
  // of 0.
  const { data: { grade, growthValue = 0 } = {}, isLoading, error } = useMemberRequest();
  if (!grade && (isLoading || error)) return null;
  return (
    <>
      <Text style={styles.level}>V{grade || 1}</Text>
      <Text style={styles.growth}>
        {growthValue > MAX_GROWTH_SHOWN ? `${MAX_GROWTH_SHOWN}+` : growthValue} 成长值
      </Text>
    </>
  );
}

/**
 * The button is only 26 high to fit the card, and `hitSlop` enlarges the area that reacts to taps.
 */
const CardButton = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <TouchableOpacity style={styles.button} hitSlop={space.sm} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
  </TouchableOpacity>
);

/**
 * The button's radius of 13 is half its height, which gives it round ends.
 */
const styles = createStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 48,
    marginHorizontal: space.md,
    paddingHorizontal: space.md,
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
    backgroundColor: colors.ink,
  },
  column: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { width: 1, height: space.lg, backgroundColor: colors.inkSoft },
  title: { ...font.heading, color: colors.goldPale },
  level: { ...font.heading, color: colors.yellow },
  growth: { ...font.small, color: colors.goldPale },
  /** The second text wraps below the first when there is no room for both. */
  tip: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: space.xs },
  tipText: { ...font.note, color: colors.inkOff },
  button: {
    height: 26,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: colors.goldPale,
  },
  buttonText: { ...font.small, color: colors.ink },
});
