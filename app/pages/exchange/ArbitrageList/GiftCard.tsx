import { TitlePrice } from 'app/components/item/TitlePrice';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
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
        <Text numberOfLines={2} style={font.body} onPress={open}>
          {name}
        </Text>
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
  about: { minHeight: 80, justifyContent: 'space-between' },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
