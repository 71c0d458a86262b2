import { callPhone } from 'app/components/links/callPhone';
import { ShopBanner } from 'app/components/shop/ShopBanner';
import { getScale } from 'app/components/style/windowSize';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { ShareInfo } from 'app/domain/share';
import { findStore } from './findStore';

/** Height in CMS units. Multiply it by `getScale()` to get dp. */
export const SHOP_SIGN_HEIGHT = 152;

type Shop = NonNullable<ShareInfo['shopSign']>;

/** Home page banner of the current partner shop, with buttons to open its details and to call it. */
export function ShopSign({ shop }: { shop: Shop }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  return (
    <ShopBanner
      shop={shop}
      height={SHOP_SIGN_HEIGHT * getScale()}
      onOpen={async () => navigation.navigate('StoreDetail', { store: await findStore(shop, dispatch) })}
      onCall={() => shop.id && callPhone(shop.username || shop.servicePhone || '')}
    />
  );
}
