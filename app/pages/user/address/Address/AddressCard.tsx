import { IconCheckBox } from 'app/components/IconCheckBox';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatAddress, safePhone } from 'app/core/format/text';
import type { ReceiverInfo } from 'app/records/address';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface AddressCardProps {
  address: ReceiverInfo;
  /** Offers the address for choosing; otherwise the operations stand below it. */
  check?: { isChosen: boolean };
  onChoose?: () => unknown;
  children?: ReactNode;
}

/** An address of the book. */
export const AddressCard = ({ address, check, onChoose, children }: AddressCardProps) => (
  <View style={styles.card}>
    <TouchableOpacity style={styles.top} disabled={!onChoose} onPress={onChoose}>
      {check && <IconCheckBox checked={check.isChosen} onSelect={onChoose} />}
      <View style={styles.texts}>
        <View style={styles.person}>
          <Text style={styles.name}>{address.receiveUserName}</Text>
          <Text style={font.body}>{safePhone(address.mobile)}</Text>
          {check && address.isDefault && <Text style={styles.tag}>默认地址</Text>}
        </View>
        <Text numberOfLines={0} style={font.aside}>
          {formatAddress(address)}
        </Text>
      </View>
    </TouchableOpacity>
    {children}
  </View>
);

interface AddressOperationsProps {
  isTicked: boolean;
  /** What the tick says; nothing where it chooses the address. */
  tickText?: string;
  onTick: () => unknown;
  onEdit: () => unknown;
  onDelete: () => unknown;
}

export const AddressOperations = ({
  isTicked,
  tickText,
  onTick,
  onEdit,
  onDelete,
}: AddressOperationsProps) => (
  <View style={styles.operations}>
    <TouchableOpacity
      style={[styles.operation, styles.tick]}
      onPress={onTick}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isTicked }}
      accessibilityLabel={tickText ?? '选择'}
    >
      <Svg type={isTicked ? 'xuanzeYixuan' : 'xuanzeWeixuan'} width={18} height={18} />
      {tickText !== undefined && <Text style={font.note}>{tickText}</Text>}
    </TouchableOpacity>
    <TouchableOpacity style={styles.operation} onPress={onEdit}>
      <Svg type="icEdit" width={16} height={16} />
      <Text style={font.note}>编辑</Text>
    </TouchableOpacity>
    <View style={styles.divider} />
    <TouchableOpacity style={styles.operation} onPress={onDelete}>
      <Svg type="icDelete" width={16} height={16} />
      <Text style={font.note}>删除</Text>
    </TouchableOpacity>
  </View>
);

const styles = createStyles({
  card: { marginTop: space.sm, paddingHorizontal: space.lg, backgroundColor: colors.white },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: space.md },
  texts: { flex: 1, gap: space.xs },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  name: { ...font.title, maxWidth: 120 },
  tag: { ...font.small, marginLeft: 'auto', color: colors.accent },
  operations: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  operation: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 44 },
  tick: { marginRight: 'auto' },
  divider: { width: 1, height: 12, marginHorizontal: space.md, backgroundColor: colors.line },
});
