import { isText, Label } from 'app/components/kit/Label';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { type DialogAction, showDialog } from './dialogStack';

export interface AlertAction {
  text: string;
  type?: 'primary' | 'warning';
  /** Runs after the alert has closed. */
  onPress?: () => unknown;
}

/** Asks or tells something; the answered handle closes it. */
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
      // However much there is to say, the buttons stay in sight.
      <ScrollView style={styles.room}>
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
