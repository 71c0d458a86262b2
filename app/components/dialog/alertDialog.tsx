import { isText, Label } from 'app/components/kit/Label';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type DialogAction, showDialog } from './dialogStack';

export interface AlertAction {
  text: string;
  type?: 'primary' | 'warning';
  /** Called after the dialog has closed. */
  onPress?: () => unknown;
}

/** Shows a dialog with a title, a text and buttons. Call `close` of the returned object to close it early. */
export function alert(title: string, content: ReactNode, actions: AlertAction[], closeOnBackKey = true) {
  return showDialog({
    closeOnBackKey,
    disableCloseOnMaskClicked: true,
    renderContent: () => <AlertContent title={title}>{content}</AlertContent>,
    actions: actions.map(toDialogAction),
  });
}

export const toDialogAction = ({ text, type, onPress }: AlertAction): DialogAction => ({
  name: text,
  primary: type !== undefined,
  warning: type === 'warning',
  afterClose: onPress,
});

export const AlertContent = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.alert}>
    {title !== '' && <Text style={styles.title}>{title}</Text>}
    {isText(children) ? (
      // Long texts scroll, so that the buttons stay visible.
      <ScrollView showsVerticalScrollIndicator style={styles.room}>
        <Text numberOfLines={0} style={[styles.content, title === '' && styles.alone]}>
          {children}
        </Text>
      </ScrollView>
    ) : (
      <Label numberOfLines={0} style={styles.content}>
        {children}
      </Label>
    )}
  </View>
);

const styles = createStyles({
  alert: { flexShrink: 1, alignItems: 'center', gap: space.sm, paddingHorizontal: space.md },
  title: { ...font.headline, flexShrink: 0 },
  alone: { fontSize: 16, color: colors.ink },
  room: { flexGrow: 0, maxHeight: 300 },
  content: { ...font.aside, lineHeight: 22, textAlign: 'center' },
});
