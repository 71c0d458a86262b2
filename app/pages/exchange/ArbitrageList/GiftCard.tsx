import { TitlePrice } from 'app/components/item/TitlePrice';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { ListCard } from 'app/components/list/ListCard';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { formatPrice } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Gift } from 'app/domain/exchange';
import { View } from 'react-native';

export function GiftCard({ item: { id: itemId, name, highPrice, listMainImage } }: Gift) {
  const { navigate } = useNavigation();
  const open = () => navigate('Item', { itemId });
  return (
    <ListCard source={{ uri: listMainImage }} onPress={open}>
      <View style={styles.about}>
        <TouchableOpacity style={styles.name} onPress={open}>
          <Text numberOfLines={2} style={font.body}>
            {name}
          </Text>
        </TouchableOpacity>
        <View style={styles.bottom}>
          <TitlePrice price={formatPrice(highPrice)} size={16} />
          <Button type="primary" size="small" onClick={open}>
            兑换
          </Button>
        </View>
      </View>
    </ListCard>
  );
}

const styles = createStyles({
  about: { minHeight: 80 },
  name: { flexGrow: 1 },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
