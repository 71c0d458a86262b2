import { useNavigationBackHandle } from 'app/core/backHandlers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { images } from 'app/images';
import type { StyleProp, ViewStyle } from 'react-native';
import { Image } from './kit/Image';
import { SearchBar } from './search/SearchBar';
import { createStyles } from './style/createStyles';

interface LogoHeaderProps {
  /** What the arrow and the back key do in place of going back. */
  leftExecutionFunction?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The header of the account's forms: a way back and the maker's logo. */
export function LogoHeader({ leftExecutionFunction, style }: LogoHeaderProps) {
  const navigation = useNavigation();
  useNavigationBackHandle(leftExecutionFunction);
  return (
    <SearchBar
      leftIcon="ic-back"
      leftExecutionFunction={leftExecutionFunction ?? navigation.goBack}
      rightExtraComponent={<Image source={images.quorvel} resizeMode="contain" style={styles.logo} />}
      barSideStyle={styles.side}
      style={[styles.bar, style]}
    />
  );
}

const styles = createStyles({
  bar: { height: 60, borderBottomWidth: 0 },
  side: { width: 140 },
  logo: { width: 127, height: 20, marginRight: 12 },
});
