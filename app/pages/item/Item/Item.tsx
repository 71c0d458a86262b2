import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreloadedItem } from 'app/models/item/entry';
import { useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { ItemCarousel } from './ItemCarousel';
import { ItemIdContext } from './ItemContext';
import { ItemFooter } from './ItemFooter';
import { ItemInfoSection } from './ItemInfoSection';
import { ItemActionsContext, useCreateItemActions } from './useItemActions';

export interface Params {
  itemId: Id;
  /** What the opening screen knows of the item: it shows at once. */
  callback?: () => PreloadedItem;
}

export default function Item({ params: { itemId, callback }, routeKey }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const isOpen = useAppState(({ item }) => item.itemStack.some(({ key }) => key === routeKey));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the item is opened once, with what was known then
  useLayoutEffect(() => {
    void dispatch({
      type: 'item/initItem',
      payload: { itemId, key: routeKey, preloaded: callback?.() },
    }).catch(() => {});
    return () => void dispatch({ type: 'item/unMountItem', payload: { key: routeKey } });
  }, [dispatch, itemId, routeKey]);

  if (!isOpen) return null;
  return (
    <ItemIdContext.Provider value={itemId}>
      <ItemPage itemId={itemId} />
    </ItemIdContext.Provider>
  );
}

function ItemPage({ itemId }: { itemId: Id }) {
  const actions = useCreateItemActions(itemId, () => {});
  return (
    <ItemActionsContext.Provider value={actions}>
      <View style={styles.page}>
        <ScrollView style={styles.scroll}>
          <ItemCarousel
            openImageViewer={(images, index) =>
              openImageViewer({
                imageUrls: images.map(({ url }) => url),
                index,
                backgroundColor: theme.white,
              })
            }
          />
          <ItemInfoSection />
        </ScrollView>
        <ItemFooter />
      </View>
    </ItemActionsContext.Provider>
  );
}

const styles = createStyles({
  page: { flex: 1 },
  scroll: { flex: 1, backgroundColor: theme.fill_body },
});
