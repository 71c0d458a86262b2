import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { SpecialityStore } from 'app/domain/store';
import { formatDistance } from 'app/domain/store/storeTexts';
import { View } from 'react-native';

interface NumberedStoreProps {
  store: SpecialityStore;
  /** The number on the store's map marker. */
  number: number;
  onPress: () => unknown;
}

export const NumberedStore = ({ store, number, onPress }: NumberedStoreProps) => (
  <TouchableOpacity style={styles.row} onPress={onPress}>
    <View style={styles.badge}>
      <Text style={styles.number}>{number}</Text>
    </View>
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text style={styles.name}>{store.name}</Text>
        <Text style={font.note}>{formatDistance(store)}</Text>
      </View>
      <Text style={font.note}>{store.address}</Text>
      <View style={styles.phone}>
        <Svg type="dianhua-" width={12} height={12} />
        <Text style={font.note}>{store.username}</Text>
      </View>
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  row: {
    flexDirection: 'row',
    gap: space.sm,
    height: 88,
    alignItems: 'center',
    marginHorizontal: space.md,
    ...getBorderStyle(),
  },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.accent,
  },
  number: { ...font.tag, color: colors.white },
  texts: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { ...font.heading, flex: 1 },
  phone: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
