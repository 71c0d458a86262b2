import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useMemo } from 'react';
import { View } from 'react-native';
import { getNavTabInfo } from './getNavTabInfo';

interface MiddleTabButtonProps {
  isActive: boolean;
  /** Shrinks the image, so that it doesn't rise above the bar. Used in the cart, where it would cover the total. */
  staysInsideBar: boolean;
}

/** The middle tab, which advertises a campaign. Operators set its image, name and link. */
export function MiddleTabButton({ isActive, staysInsideBar }: MiddleTabButtonProps) {
  const navigation = useNavigation();
  const system = useAppState((state) => state.system);
  const { img, name, url } = useMemo(() => getNavTabInfo(system), [system]);
  const press = async () => {
    // The link opens a screen on top of the tabs. If there is no valid link, select the tab itself.
    if (!(await jumpToLink(url, navigation))) await navigation.navigate('WorldCup');
  };
  return (
    <TouchableOpacity
      style={styles.tab}
      accessibilityRole="tab"
      accessibilityLabel={name || '活动'}
      aria-selected={isActive}
      onPress={press}
    >
      {img && (
        <View style={[styles.imageArea, staysInsideBar && styles.insideBar]} pointerEvents="none">
          <Image
            source={{ uri: img }}
            resizeMode="stretch"
            isNoDefault
            style={name ? styles.image : styles.largeImage}
          />
        </View>
      )}
      {name && (
        <Text style={[styles.name, { color: isActive ? colors.accent : colors.inkSoft }]}>{name}</Text>
      )}
    </TouchableOpacity>
  );
}

const styles = createStyles({
  tab: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'flex-end' },
  /** Lets the image rise above the bar. */
  imageArea: { position: 'absolute', top: -22, right: 0, left: 0, alignItems: 'center' },
  insideBar: { top: -8, transform: [{ scale: 0.6 }] },
  image: { width: 44, height: 44 },
  largeImage: { width: 58, height: 58 },
  name: { ...font.small, marginBottom: 5, lineHeight: 14 },
});
