import { ListEmpty } from 'app/components/list/ListEmpty';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { useVisibleError } from 'app/core/visibleErrors';
import { images } from 'app/images/index';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface ItemUnavailableProps {
  message: string;
  /** Shows a retry button. Omit it if retrying can't help. */
  onRetry?: () => unknown;
}

/** Replaces the item screen with a message if the item can't be shown to the user. */
export function ItemUnavailable({ message, onRetry }: ItemUnavailableProps) {
  const { top } = useSafeAreaInsets();
  useVisibleError();
  return (
    <Screen isWhite headerTitle="商品详情" style={{ paddingTop: top }}>
      <ListEmpty
        text={message}
        emptyImg={images['empty/item-empty']}
        title="重新加载"
        onPress={onRetry}
        hideButton={!onRetry}
        wrapStyle={styles.empty}
      />
    </Screen>
  );
}

const styles = createStyles({
  empty: { paddingHorizontal: '20%' },
});
