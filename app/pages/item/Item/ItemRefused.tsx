import { Header } from 'app/components/Header';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { createStyles } from 'app/components/style/createStyles';
import { useFailureInSight } from 'app/core/failuresInSight';
import { images } from 'app/images';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface ItemRefusedProps {
  message: string;
  /** The server may think better of it. */
  onRetry?: () => unknown;
}

/** Stands in place of an item that the shop doesn't show. */
export function ItemRefused({ message, onRetry }: ItemRefusedProps) {
  const { top } = useSafeAreaInsets();
  useFailureInSight();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Header headerTitle="商品详情" />
      <ListEmpty
        text={message}
        emptyImg={images['empty/item-empty']}
        title="重新加载"
        onPress={onRetry}
        hideButton={!onRetry}
        wrapStyle={styles.empty}
      />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1 },
  empty: { paddingHorizontal: '20%' },
});
