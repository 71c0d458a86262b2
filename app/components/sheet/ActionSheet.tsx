import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface ActionSheetProps {
  /** Tapping an action doesn't close the sheet. Call `Popup.hide()` in `onPress` to close it. */
  actions: readonly { name: string; onPress: () => unknown }[];
}

/** Content of a bottom sheet: a few actions, and a button to cancel. */
export function ActionSheet({ actions }: ActionSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      {actions.map(({ name, onPress }) => (
        <TouchableOpacity key={name} style={styles.row} onPress={onPress}>
          <Text style={font.body}>{name}</Text>
        </TouchableOpacity>
      ))}
      <TouchableOpacity style={[styles.row, styles.cancel]} onPress={() => Popup.hide()}>
        <Text style={font.body}>取消</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = createStyles({
  sheet: {
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  row: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  cancel: { height: 58, borderTopWidth: space.sm, borderTopColor: colors.background, borderBottomWidth: 0 },
});
