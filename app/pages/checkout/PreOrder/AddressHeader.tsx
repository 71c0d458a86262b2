import { Arrow } from 'app/components/kit/Arrow';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatAddress, safePhone } from 'app/core/format/text';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { images } from 'app/images';
import { View } from 'react-native';

/** The delivery address of the order. Pressing it opens the address list. */
export function AddressHeader({ onAddressDeleted }: { onAddressDeleted: () => void }) {
  const navigation = useNavigation();
  const receiver = useAppState(({ preorder }) => preorder.receiverInfo);
  const { id, receiveUserName, mobile } = receiver;
  const choose = () =>
    navigation.navigate('Address', {
      forSelect: 'PreOrder',
      ...(id && { addressId: id }),
      callBack: onAddressDeleted,
    });
  return (
    <TouchableOpacity style={styles.header} onPress={choose}>
      <View style={styles.row}>
        <Iconfont type="dizhi_gouwuche" size={20} color={id ? colors.accent : colors.inkFaint} />
        {id ? (
          <View style={styles.texts}>
            <Text style={font.body}>
              收件人：{receiveUserName} {safePhone(mobile)}
            </Text>
            <Text style={font.aside}>地址：{formatAddress(receiver)}</Text>
          </View>
        ) : (
          <Text style={[font.aside, styles.texts]}>请填写收货地址</Text>
        )}
        <Arrow />
      </View>
      <Image source={images['order/address-color']} resizeMode="stretch" style={styles.stripe} />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  header: { marginBottom: space.sm, backgroundColor: colors.white },
  row: { height: 72, flexDirection: 'row', alignItems: 'center', gap: space.md, paddingHorizontal: space.md },
  texts: { flex: 1, gap: space.xs },
  stripe: { width: '100%', height: 4 },
});
