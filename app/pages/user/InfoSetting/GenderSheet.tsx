import { Popup } from 'app/components/kit/Popup';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const choices = [{ name: '男', gender: 1 }, { name: '女', gender: 2 }, { name: '取消' }];

export function GenderSheet({ setGender }: { setGender: (gender: number) => void }) {
  const { bottom } = useSafeAreaInsets();
  const choose = (gender?: number) => {
    Popup.hide();
    if (gender) setGender(gender);
  };
  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      {choices.map(({ name, gender }) => (
        <TouchableOpacity key={name} style={styles.row} onPress={() => choose(gender)}>
          <Text style={font.body}>{name}</Text>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = createStyles({
  sheet: {
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  row: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
});
