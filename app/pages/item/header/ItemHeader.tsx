import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Share } from 'app/components/share/Share';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type Atom, createAtom, useAtom } from 'app/core/atom';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { CatalogItem } from 'app/domain/item';
import type { SharedLink } from 'app/models/user/account';
import { memo, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ItemMenu } from './ItemMenu';
import { useShareLink } from './useShareLink';

const BAR_HEIGHT = 45;
const SHARE_TEXT = '亲爱的，快来曜岑看看这件正品好物吧!';

/** Returns the height of the header, including the status bar. */
export const useHeaderHeight = () => useSafeAreaInsets().top + BAR_HEIGHT;

interface ItemHeaderProps {
  item: Partial<CatalogItem>;
  /** The sections of the screen, which the header shows as tabs. */
  tabs: readonly { name: string }[];
  activeIndex: number;
  onTabPress: (index: number) => void;
  /** Scroll offset of the screen: the header fades in as the user scrolls down. If omitted, it is always opaque. */
  offsetY?: Animated.Value;
  /** Whether the header is nearly invisible. It then lets touches through to the image below it. */
  isTransparent?: Atom<boolean>;
  /** The share link that opened the screen. */
  sharedLink?: SharedLink;
}

const ALWAYS_OPAQUE = createAtom(false);

/** Header that covers the top of an item screen. Render it last, so that it is above the content. */
export const ItemHeader = memo(function ItemHeader({
  item,
  tabs,
  activeIndex,
  onTabPress,
  offsetY,
  isTransparent = ALWAYS_OPAQUE,
  sharedLink,
}: ItemHeaderProps) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const height = top + BAR_HEIGHT;
  const [isMenuOpen, setMenuOpen] = useState(false);
  useBackHandler(isMenuOpen ? () => setMenuOpen(false) : undefined);
  const opacity =
    isMenuOpen || !offsetY
      ? 1
      : offsetY.interpolate({ inputRange: [0, 2 * height], outputRange: [0, 1], extrapolate: 'clamp' });

  const pointerEvents = useAtom(isTransparent) && !isMenuOpen ? 'none' : 'auto';

  return (
    <View style={styles.overlay} pointerEvents="box-none">
      <View style={{ height, paddingTop: top }} pointerEvents="box-none">
        <Animated.View style={[styles.background, { opacity }]} pointerEvents={pointerEvents} />
        <View style={styles.bar} pointerEvents="box-none">
          <RoundButton icon="ic-back" label="返回" onPress={navigation.goBack} />
          <View style={styles.gap} />
          {isMenuOpen ? (
            <Text allowFontScaling={false} style={styles.title}>
              更多
            </Text>
          ) : (
            <Animated.View
              style={[styles.tabs, { opacity }]}
              pointerEvents={pointerEvents}
              accessibilityRole="tablist"
            >
              {tabs.map(({ name }, index) => (
                <Pressable
                  key={name}
                  style={styles.tab}
                  onPress={() => onTabPress(index)}
                  accessibilityRole="tab"
                  aria-selected={index === activeIndex}
                >
                  <Text
                    allowFontScaling={false}
                    style={[styles.tabText, index === activeIndex && styles.active]}
                  >
                    {name}
                  </Text>
                </Pressable>
              ))}
            </Animated.View>
          )}
          <ShareItem item={item} sharedLink={sharedLink} onPress={() => setMenuOpen(false)} />
          <RoundButton icon="ic-more" size={22} label="更多" onPress={() => setMenuOpen(!isMenuOpen)} />
        </View>
      </View>
      {isMenuOpen && <ItemMenu top={height - 2} onClose={() => setMenuOpen(false)} />}
    </View>
  );
});

interface ShareItemProps extends Pick<ItemHeaderProps, 'item' | 'sharedLink'> {
  onPress: () => void;
}

function ShareItem({ item, sharedLink = {}, onPress }: ShareItemProps) {
  const link = useShareLink(item.id ?? '', sharedLink);
  return (
    <Share
      mustLogin
      onPress={onPress}
      itemProps={{ item: item as CatalogItem }}
      shareData={{ title: item.name, link, imgUrl: item.mainImage, desc: SHARE_TEXT }}
    >
      <View style={styles.round}>
        <Iconfont type="ic-share-pdp" size={16} color={colors.ink} />
      </View>
    </Share>
  );
}

interface RoundButtonProps {
  icon: IconfontType;
  size?: number;
  label: string;
  onPress: () => void;
}

const RoundButton = ({ icon, size = 16, label, onPress }: RoundButtonProps) => (
  <TouchableOpacity hitSlop={8} onPress={onPress} accessibilityLabel={label}>
    <View style={styles.round}>
      <Iconfont type={icon} size={size} color={colors.ink} />
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  overlay: StyleSheet.absoluteFill,
  background: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.md,
  },
  round: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  /** As wide as a button, so that the tabs are centered. */
  gap: { width: 30 },
  title: { ...font.title, flex: 1, textAlign: 'center' },
  tabs: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  /** Tabs become narrower on small screens. */
  tab: { flex: 1, maxWidth: 56, height: 40, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 16, color: colors.inkFaint },
  active: { fontWeight: '500', color: colors.ink },
});
