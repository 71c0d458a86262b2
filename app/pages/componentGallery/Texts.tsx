import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { Sample } from './Sample';

const namesOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table & string)[];

export default function Texts() {
  return (
    <>
      <Sample name="font" style={styles.fonts}>
        {namesOf(font).map((name) => (
          <View key={name} style={styles.font}>
            <Text style={[font.note, styles.name]}>{name}</Text>
            <Text style={font[name]}>曜岑冰箱 ¥1,299.00</Text>
          </View>
        ))}
      </Sample>
      <Sample name="colors" row>
        {namesOf(colors).map((name) => (
          <View key={name}>
            <View style={[styles.colour, { backgroundColor: colors[name] }]} />
            <Text style={font.note}>{name}</Text>
          </View>
        ))}
      </Sample>
    </>
  );
}

const styles = createStyles({
  fonts: { gap: space.sm, padding: space.md },
  font: { flexDirection: 'row', alignItems: 'center' },
  name: { width: 72 },
  colour: {
    width: 80,
    height: 32,
    borderWidth: 1,
    borderRadius: theme.radius_sm,
    borderColor: colors.line,
  },
});
