import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { dialogStack } from './dialogStack';

export interface AlertAction {
  text: string;
  type?: 'primary' | 'warning';
  onPress?: () => unknown;
}

/** Asks or tells something; the answered handle closes it. */
export function alert(title: string, content: React.ReactNode, actions: AlertAction[], maskClosable = true) {
  return dialogStack.open({
    closeOnBackKey: maskClosable,
    disableCloseOnMaskClicked: true,
    renderContent: () => (
      <View style={styles.alert}>
        {title !== '' && <Text style={styles.title}>{title}</Text>}
        {typeof content === 'string' ? (
          <Text numberOfLines={0} style={styles.content}>
            {content}
          </Text>
        ) : (
          content
        )}
      </View>
    ),
    actions: actions.map(({ text, type, onPress }) => ({
      name: text,
      primary: type !== undefined,
      handler: () => {
        onPress?.();
        return true;
      },
    })),
  });
}

const styles = createStyles({
  alert: { alignItems: 'center', gap: space.sm, paddingHorizontal: space.md },
  title: { fontSize: 18, fontWeight: '500', color: theme.color_text_black },
  content: { fontSize: 14, lineHeight: 22, color: theme.color_text_secondary, textAlign: 'center' },
});
