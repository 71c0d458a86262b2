import { useBackHandler } from 'app/core/navigation/backHandlers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { NavBar } from '../kit/NavBar';

export interface HeaderProps {
  headerTitle?: ReactNode;
  /** Shown on the right, such as a `HeaderButton`. */
  rightButton?: ReactNode;
  /** Called instead of going back, both for the header's arrow and for the system's back button. */
  onGoBack?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The header of a screen, with a back button and a title. `Screen` includes it. */
export function Header({ headerTitle, rightButton, onGoBack, style }: HeaderProps) {
  const navigation = useNavigation();
  useBackHandler(onGoBack);
  return (
    <NavBar onLeftClick={onGoBack ?? navigation.goBack} rightContent={rightButton} style={style}>
      {headerTitle}
    </NavBar>
  );
}
