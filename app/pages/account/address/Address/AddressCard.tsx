import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatAddress, safePhone } from 'app/core/format/text';
import type { ReceiverInfo } from 'app/domain/address';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface AddressCardProps {
  address: ReceiverInfo;
  /** Adds a checkbox and the "默认地址" tag. Omit it while the user manages the address book. */
  selection?: { isSelected: boolean };
  onSelect?: () => unknown;
  children?: ReactNode;
}

/** An address in the address book. */
export const AddressCard = ({ address, selection, onSelect, children }: AddressCardProps) => (
  <View style={styles.card}>
    <TouchableOpacity style={styles.top} disabled={!onSelect} onPress={onSelect}>
      {selection && <IconCheckBox checked={selection.isSelected} onSelect={onSelect} />}
      <View style={styles.texts}>
        <View style={styles.person}>
          <Text style={styles.name}>{address.receiveUserName}</Text>
          <Text style={font.body}>{safePhone(address.mobile)}</Text>
          {selection && address.isDefault && <Text style={styles.tag}>默认地址</Text>}
        </View>
        <Text numberOfLines={0} style={font.aside}>
          {formatAddress(address)}
        </Text>
      </View>
    </TouchableOpacity>
    {children}
  </View>
);

const styles = createStyles({
  card: { marginTop: space.sm, paddingHorizontal: space.md, backgroundColor: colors.white },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: space.md },
  texts: { flex: 1, gap: space.xs },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  name: { ...font.title, maxWidth: 120 },
  tag: { ...font.small, marginLeft: 'auto', color: colors.accent },
});
