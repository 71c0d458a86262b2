import { useBackHandler } from 'app/core/navigation/backHandlers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { NavBar } from '../kit/NavBar';

export interface HeaderProps {
  headerTitle?: ReactNode;
  rightButton?: ReactNode;
  /** What the header's arrow and the back key do in place of going back. */
  onGoBack?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The header that a screen draws as its first part. */
export function Header({ headerTitle, rightButton, onGoBack, style }: HeaderProps) {
  const navigation = useNavigation();
  useBackHandler(onGoBack);
  return (
    <NavBar onLeftClick={onGoBack ?? navigation.goBack} rightContent={rightButton} style={style}>
      {headerTitle}
    </NavBar>
  );
}
