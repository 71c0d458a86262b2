import { formatPrice } from 'app/core/format/money';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import { toQueryString, withQuery } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { formatCdn } from 'app/core/imageUrl';
import { parseJson } from 'app/core/parse';
import { settings } from 'app/core/settings';
import type { Dispatch } from 'app/core/store/action';
import type { CatalogItem } from 'app/domain/item';
import type { User, UserProfile } from 'app/domain/person';
import { type PosterElement, PosterType } from 'app/domain/poster';
import type { O2OShop } from 'app/domain/shop';
import { getPoster } from 'app/services/poster';
import { createPosterDrawing, type PosterDrawing } from './createPosterDrawing';

const ITEM_IMAGE_WIDTH = 600;
const CODE_SIZE = 300;

/** The data for a poster: who shares it, and what it advertises. */
export interface PosterSubject {
  userInfo: Partial<UserProfile>;
  loginInfo?: Partial<User>;
  /**
   * The URL for the QR code. For a partner shop, the code opens this `page` of its mini program with `scene` as the
   * parameter.
   */
  shareData: { url?: string; page?: string; scene?: string };
  o2oShopId?: Id;
  item?: Pick<CatalogItem, 'id' | 'name' | 'mainImage' | 'lowPrice'>;
  params?: { posterId?: Id; type?: number };
}

const getLinkCodeUrl = (url = '') =>
  `${getNetworkDomain()}${withQuery('/api/quorvel/share/qrcode', toQueryString({ size: CODE_SIZE, url }))}`;

/** Requests the image of the code that opens the partner shop's mini program. */
const fetchShopCode = (dispatch: Dispatch, shopId: Id, { shareData, item }: PosterSubject) =>
  dispatch({
    type: 'user/getO2OShopSunCode',
    payload: {
      params: {
        scene: shareData.scene ?? `${item ? `i=${item.id}&` : ''}shareId=S${shopId}`,
        page: shareData.page ?? (item ? 'pages/goods' : 'pages/index'),
        width: 188,
        autoColor: false,
        lineColor: { r: 0, g: 0, b: 0 },
        isHyaline: true,
      },
      querys: { shopId },
    },
  });

/** Loads the template and all values of a poster, and creates its drawing. */
export async function loadPoster(subject: PosterSubject, dispatch: Dispatch): Promise<PosterDrawing> {
  const { userInfo, loginInfo, shareData, o2oShopId: shopId, item, params } = subject;
  const { setting } = await getPoster({ ...params, shopId, type: item ? PosterType.item : params?.type });
  let shop: Partial<O2OShop> = {};
  let code = getLinkCodeUrl(shareData.url);
  if (shopId) {
    shop = await dispatch({ type: 'user/getO2OShopInfo', payload: { shopId } });
    code = await fetchShopCode(dispatch, shopId, subject);
  }
  const drawing = createPosterDrawing(parseJson<PosterElement[]>(setting, []), {
    isShop: !!shopId,
    texts: {
      name: loginInfo?.extra?.cn || userInfo.username || userInfo.mobile,
      tel: shop.servicePhone || shop.username,
      outerId: shop.outerId,
      address: shop.address,
      item: item?.name,
      price: item && formatPrice(item.lowPrice),
    },
    images: {
      item: item && formatCdn(item.mainImage, ITEM_IMAGE_WIDTH),
      avatar: userInfo.avatar || settings.defaultAvatar,
      code,
    },
  });
  if (!drawing) throw new Error('The poster has no background');
  return drawing;
}
