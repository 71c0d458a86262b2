import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { type DialogOptions, showDialog } from './dialogStack';

interface CommonDialog extends Pick<DialogOptions, 'onDismiss' | 'onConfirm' | 'onCancel'> {
  text?: string;
  /** Red text below `text`. */
  errorText?: string;
  /** Hides the check mark above the text. */
  hideIcon?: boolean;
  /** Adds a button to cancel. */
  cancelable?: boolean;
  cancelText?: string;
  confirmText?: string;
}

/** Shows a success message or, with `cancelable`, asks for confirmation. */
export function showCommonDialog({
  text = '',
  errorText = '',
  hideIcon,
  cancelable = false,
  cancelText = '取消',
  confirmText = '确定',
  ...events
}: CommonDialog) {
  const confirm = { name: confirmText || (cancelable ? '确认' : '完成'), primary: true };
  return showDialog({
    ...events,
    actions: cancelable ? [{ name: cancelText }, confirm] : [confirm],
    renderContent: () => (
      <View style={styles.content}>
        {!hideIcon && <DialogCheckedIcon />}
        {text !== '' && (
          <Text numberOfLines={0} style={getDialogTitleStyle()}>
            {text}
          </Text>
        )}
        {errorText !== '' && (
          <Text numberOfLines={0} style={styles.error}>
            {errorText}
          </Text>
        )}
      </View>
    ),
  });
}

/** Returns the style for the title in the content of a dialog. */
export const getDialogTitleStyle = (): TextStyle => styles.title;

/** The check mark above a success message. */
export const DialogCheckedIcon = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.icon, style]}>
    <Svg type="chenggongtishi_dankuang" width={44} height={44} />
  </View>
);

const styles = createStyles({
  content: { paddingHorizontal: space.md },
  icon: { alignItems: 'center', marginBottom: space.lg },
  title: { ...font.headline, lineHeight: 26, textAlign: 'center' },
  error: { ...font.body, paddingVertical: space.md, lineHeight: 20, textAlign: 'center', color: colors.red },
});
