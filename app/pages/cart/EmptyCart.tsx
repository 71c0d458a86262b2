import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { createStyles } from 'app/components/style/createStyles';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { images } from 'app/images';
import { DesignView } from 'cms/DesignView';
import { useRef } from 'react';

/** Replaces an empty cart with a button to the shop and recommendations from the CMS. */
export function EmptyCart({ onRefresh }: { onRefresh: () => Promise<void> }) {
  const isCovered = useIsCovered();
  // Load the recommendations only when the user first opens the cart, and keep them mounted from then on.
  const wasFocused = useRef(false);
  if (!isCovered) wasFocused.current = true;
  return (
    <ScrollView
      scrollsChildToFocus={false}
      style={styles.fill}
      refreshControl={<RefreshControl onRefresh={onRefresh} />}
    >
      <ListEmpty
        text="暂无添加的商品"
        title="马上去购物"
        emptyImg={images['empty/cart-empty']}
        wrapStyle={styles.empty}
      />
      {wasFocused.current && <DesignView path="/cart" />}
    </ScrollView>
  );
}

const styles = createStyles({ fill: { flex: 1 }, empty: { flex: undefined, height: 320 } });
