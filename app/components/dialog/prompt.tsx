import { createStyles } from 'app/components/style/createStyles';
import { fontFamily } from 'app/components/style/fontFamily';
import { colors, theme } from 'app/components/style/theme';
import { TextInput } from 'react-native';
import { type AlertAction, AlertContent, toDialogAction } from './alertDialog';
import { showDialog } from './dialogStack';

interface PromptAction extends Omit<AlertAction, 'onPress'> {
  onPress?: (typed: string) => unknown;
  /** Return false to keep the dialog open, for example after showing what is wrong with the text. */
  accepts?: (typed: string) => boolean;
}

/** Asks the user for a line of text. The pressed button's `onPress` is called with it. */
export function prompt(title: string, message: string, actions: PromptAction[], defaultValue = '') {
  let typed = defaultValue;
  return showDialog({
    closeOnBackKey: true,
    disableCloseOnMaskClicked: true,
    renderContent: () => (
      <AlertContent title={title}>
        {message !== '' && message}
        <TextInput
          allowFontScaling={false}
          autoFocus
          defaultValue={defaultValue}
          onChangeText={(text) => {
            typed = text;
          }}
          style={styles.field}
        />
      </AlertContent>
    ),
    actions: actions.map(({ onPress, accepts, ...action }) => ({
      ...toDialogAction({ ...action, onPress: () => onPress?.(typed) }),
      handler: accepts && (() => accepts(typed)),
    })),
  });
}

const styles = createStyles({
  field: {
    alignSelf: 'stretch',
    height: 44,
    paddingHorizontal: 12,
    borderRadius: theme.radius_sm,
    fontFamily,
    fontSize: 16,
    color: colors.ink,
    backgroundColor: colors.background,
  },
});
