import { Label } from 'app/components/kit/Label';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';

export interface DialogButton {
  name: string;
  primary?: boolean;
  warning?: boolean;
  onPress?: () => unknown;
}

interface DialogBoxProps {
  children: ReactNode;
  buttons?: DialogButton[];
  /** Whether the action of a button is still running. Until it has finished, the box ignores taps. */
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** The white box of all dialogs, with the content and a row of equally wide buttons. */
export const DialogBox = ({ children, buttons = [], isLoading, style, bodyStyle }: DialogBoxProps) => (
  <View style={[styles.box, style]} pointerEvents={isLoading ? 'none' : 'auto'}>
    <View style={[styles.body, bodyStyle]}>
      <Label numberOfLines={0} style={styles.text}>
        {children}
      </Label>
    </View>
    {buttons.length > 0 && (
      <View style={styles.buttons}>
        {buttons.map((button, position) => (
          <BoxButton key={button.name} {...button} isLoading={isLoading} isFirst={position === 0} />
        ))}
      </View>
    )}
  </View>
);

interface BoxButtonProps extends DialogButton {
  isLoading?: boolean;
  isFirst: boolean;
}

function BoxButton({ name, primary, warning, onPress, isLoading, isFirst }: BoxButtonProps) {
  const [run, isSlow] = useBusyHandler(onPress);
  return (
    <TouchableOpacity
      style={[styles.button, !isFirst && styles.line, isLoading && styles.busy]}
      aria-busy={isLoading}
      onPress={run}
    >
      {isSlow && <ActivityIndicator size="small" color={colors.accent} />}
      <Text style={[styles.name, primary && styles.primary, warning && styles.warning]}>{name}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  box: { flexShrink: 1, backgroundColor: colors.white, borderRadius: theme.radius_sm, overflow: 'hidden' },
  body: { flexShrink: 1, width: 300, paddingVertical: 24, paddingHorizontal: 8 },
  text: { lineHeight: 22, textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: colors.line },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.sm },
  line: { borderLeftWidth: 1, borderColor: colors.line },
  busy: { opacity: 0.6 },
  name: {
    textAlign: 'center',
    lineHeight: 50,
    fontSize: 16,
    fontWeight: '400',
    color: colors.inkSoft,
  },
  primary: { color: colors.accent },
  warning: { color: colors.red },
});
