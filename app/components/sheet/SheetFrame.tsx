import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface SheetFrameProps {
  title?: string;
  /** Called before the button in the corner closes the sheet. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Content of a bottom sheet, with a title and a close button. By default it is 400 pixels high. */
export function SheetFrame({ title, onClose, style, children }: SheetFrameProps) {
  const { bottom } = useSafeAreaInsets();
  const close = () => {
    onClose?.();
    Popup.hide();
  };
  return (
    <View style={[styles.frame, { paddingBottom: bottom }, style]}>
      <View style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        <TouchableOpacity style={styles.close} onPress={close} accessibilityLabel="关闭">
          <Svg type="icClose" width={16} height={16} />
        </TouchableOpacity>
      </View>
      {children}
    </View>
  );
}

const styles = createStyles({
  frame: {
    height: 400,
    flexShrink: 1,
    backgroundColor: colors.white,
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
    overflow: 'hidden',
  },
  header: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 48,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  title: { ...font.title, textAlign: 'center' },
  close: {
    position: 'absolute',
    right: 0,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
