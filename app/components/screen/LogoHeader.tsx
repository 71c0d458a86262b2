import { Image } from 'app/components/kit/Image';
import { SearchBar } from 'app/components/search/SearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { images } from 'app/images/index';
import type { StyleProp, ViewStyle } from 'react-native';

interface LogoHeaderProps {
  style?: StyleProp<ViewStyle>;
  /** Called instead of going back, both for the header's arrow and for the system's back button. */
  leftExecutionFunction?: () => void;
}

/** The header of the login and registration screens, with a back button and the brand's logo. */
export function LogoHeader({ style, leftExecutionFunction }: LogoHeaderProps) {
  const navigation = useNavigation();
  useBackHandler(leftExecutionFunction);
  return (
    <SearchBar
      leftIcon="ic-back"
      leftExecutionFunction={leftExecutionFunction ?? navigation.goBack}
      rightExtraComponent={<Image source={images.quorvel} isNoDefault style={styles.logo} />}
      style={[styles.bar, style]}
    />
  );
}

const styles = createStyles({
  bar: { height: 60, borderBottomWidth: 0 },
  /** Aligns the right edge of the logo with that of the form below. */
  logo: { width: 127, height: 20, marginRight: 23 },
});
