import type * as App from 'app/domain/item';
import { HttpError } from '../../httpError';
import { getItemImageUrl } from '../../images/imageUrls';
import { FINISHES } from '../../images/paint';
import type { Region } from '../regions';
import { seededChoice, seededNumber } from '../seededRandom';
import { ALL_CATEGORIES, getItemId } from './departments';
import type { Category, Listing } from './listings/listing';
import { TEST_ITEMS } from './testItems';

export type CatalogItem = Required<Omit<App.CatalogItem, 'price'>> & {
  saleQuantity: number;
  advertise: string;
  extra: { tagInfo?: string; originalPriceName?: string };
};

export type Sku = Required<Omit<App.Sku, 'freeMixInfo' | 'isArbitrage'>> & {
  extra: { isDefaultSku: string };
};

/** An item with its variants and the seed data that it was created from. */
export interface Goods {
  item: CatalogItem;
  skus: Sku[];
  category: Category;
  listing: Listing;
  score: number;
}

export type Catalog = Map<number, Goods>;

export const OFFICIAL_SHOP_ID = 1;
/** Departments whose items are sold by a third-party shop. The official shop sells all others. */
const SHOP_BY_DEPARTMENT: Record<number, { shopId: number; shopName: string }> = {
  17: { shopId: 2, shopName: '小曜生活旗舰店' },
};
const COLOR = '颜色';
const TYPES: Record<string, number> = { GIFT: 3, PT: 5, VAS: 6, EX: 7, RC: 8 };
const STATUSES: Record<number, number> = {
  [TEST_ITEMS.offShelf]: -1,
  [TEST_ITEMS.frozen]: -2,
  [TEST_ITEMS.deleted]: -3,
};
const LABELS = [
  { name: '新品', bgColor: '00A6AA', fontColor: 'FFFFFF' },
  { name: '热卖', bgColor: 'F26522', fontColor: 'FFFFFF' },
  { name: '官方补贴', bgColor: 'D9161C', fontColor: 'FFFFFF' },
];

export const isPointsItem = ({ type }: Pick<CatalogItem, 'type'>) => type === 5 || type === 7;

/** Gifts that are exchanged for a gift certificate instead of points. */
export const isCertificateGift = ({ listing }: Pick<Goods, 'listing'>) => listing.model.startsWith('EX-');

const getItemType = (id: number, { model }: Listing) =>
  id === TEST_ITEMS.virtualPointsItem ? 7 : (TYPES[model.split('-')[0]] ?? 1);

function getSeedStock(itemId: number, skuIndex: number): number {
  if (itemId === TEST_ITEMS.soldOut) return 0;
  if (itemId === TEST_ITEMS.partlySoldOut && skuIndex === 3) return 0;
  if (itemId === TEST_ITEMS.lastPiece) return 1;
  return seededNumber(`stock ${itemId} ${skuIndex}`, 12, 260);
}

/**
 * The crossed-out list price: up to a quarter above the selling price, rounded up to ten yuan. Some items have none.
 */
const getListPrice = (itemId: number, price: number) =>
  seededNumber(`list ${itemId}`, 0, 3)
    ? Math.ceil((price * seededNumber(itemId, 110, 126)) / 100_000) * 1000
    : price;

/** Prices in fen. Items for points have their price in points, and `originPrice` shows what they would cost. */
function getPrices(itemId: number, type: number, listing: Listing, listed: number) {
  if (isCertificateGift({ listing })) return { price: 0, originPrice: listed * 100 };
  if (isPointsItem({ type })) return { price: listed, originPrice: listed * 10 };
  return { price: listed * 100, originPrice: getListPrice(itemId, listed * 100) };
}

/** Puts the size that is part of the item's name first, because the item screen opens with the first variant. */
const sortSizes = ({ name, sizes }: Listing) =>
  Object.entries(sizes).sort(([one], [other]) => Number(name.includes(other)) - Number(name.includes(one)));

function createSkus(itemId: number, { sizeName }: Category, listing: Listing, type: number): Sku[] {
  const choices = listing.finishes.flatMap((finish) =>
    sortSizes(listing).map(([size, price]) => ({ finish, size, price })),
  );
  return choices.map(({ finish, size, price: listed }, index) => {
    const { price, originPrice } = getPrices(itemId, type, listing, listed);
    const color = FINISHES[finish].name;
    return {
      id: itemId * 100 + index + 1,
      itemId,
      name: `${listing.name.replace(/【.*】/, '')} ${color} ${size}`,
      skuCode: `${listing.model}-${index + 1}`,
      status: STATUSES[itemId] ?? 1,
      price,
      stockQuantity: getSeedStock(itemId, index),
      attrs: [
        { attrKey: COLOR, attrVal: color },
        { attrKey: sizeName, attrVal: size },
      ],
      image: getItemImageUrl(listing.drawing, finish),
      extraPrice: { originPrice },
      extra: { isDefaultSku: index === 0 ? '1' : '0' },
    };
  });
}

function createGoods(category: Category, listing: Listing, id: number): Goods {
  const type = getItemType(id, listing);
  const skus = createSkus(id, category, listing, type);
  const prices = skus.map(({ price }) => price);
  const image = getItemImageUrl(listing.drawing, listing.finishes[0]);
  const label = seededChoice(`label ${id}`, [undefined, undefined, ...LABELS]);
  return {
    category,
    listing,
    skus,
    score: seededNumber(`score ${id}`, 440, 500) / 100,
    item: {
      id,
      name: listing.name,
      type,
      status: STATUSES[id] ?? 1,
      channel: id === TEST_ITEMS.soldOutByChannel ? 1 : 0,
      ...(SHOP_BY_DEPARTMENT[Math.floor(category.id / 10)] ?? {
        shopId: OFFICIAL_SHOP_ID,
        shopName: '曜岑官方商城',
      }),
      mainImage: image,
      listMainImage: image,
      lowPrice: Math.min(...prices),
      highPrice: Math.max(...prices),
      stockQuantity: skus.reduce((sum, { stockQuantity }) => sum + stockQuantity, 0),
      saleQuantity: Math.round(seededNumber(`sold ${id}`, 40, 9800) / (1 + Math.min(...prices) / 400_000)),
      specification: listing.slogan,
      advertise: listing.slogan,
      extra: {
        defaultSkuId: skus[0].id,
        ...(id === TEST_ITEMS.withVideo && { videoId: 'v13101' }),
        ...(label && { tagInfo: JSON.stringify({ isShowOnDetail: true, ...label }) }),
        ...(isPointsItem({ type }) && { originalPriceName: '参考价' }),
      },
    },
  };
}

export const createCatalog = (): Catalog =>
  new Map(
    ALL_CATEGORIES.flatMap((category) =>
      category.listings.map((listing, index): [number, Goods] => {
        const id = getItemId(category, index);
        return [id, createGoods(category, listing, id)];
      }),
    ),
  );

export function findGoods(catalog: Catalog, itemId: number): Goods {
  const goods = catalog.get(itemId);
  if (!goods) throw new HttpError(404, '查询商品详情失败');
  return goods;
}

export function findSku(catalog: Catalog, skuId: number): { goods: Goods; sku: Sku } {
  const goods = catalog.get(Math.floor(skuId / 100));
  const sku = goods?.skus.find(({ id }) => id === skuId);
  if (!goods || !sku) throw new HttpError(404, `no variant has the skuId ${skuId}`);
  return { goods, sku };
}

const FAR_PROVINCES = [540000, 650000];

/** Whether one person can't carry the item: it weighs 20 kg or more. */
export const isHeavy = ({ category }: Goods) => category.dimensions[3] >= 20;

/** Heavy items can't be delivered to the far west. */
export const canDeliverTo = (goods: Goods, [province]: Region[]) =>
  !isHeavy(goods) || !FAR_PROVINCES.includes(province.id);

/** The rows of the variant selector: colors with their image, then sizes. */
export const getSkuChoices = ({ category, listing }: Goods) => [
  {
    attrKey: COLOR,
    skuAttributes: listing.finishes.map((finish) => ({
      attrVal: FINISHES[finish].name,
      showImage: true,
      image: getItemImageUrl(listing.drawing, finish),
    })),
  },
  {
    attrKey: category.sizeName,
    skuAttributes: Object.keys(listing.sizes).map((attrVal) => ({ attrVal, showImage: false, image: '' })),
  },
];

const SERVICES = { warranty: 90201, cleaning: 90202 };

/** Value-added services, such as a longer warranty, that users can buy with an item. */
export const getServiceItemIds = ({ item, category }: Goods): number[] => {
  if (item.type !== 1 || item.lowPrice < 50_000) return [];
  return /空调|洗衣机|油烟机/.test(category.name) ? Object.values(SERVICES) : [SERVICES.warranty];
};

/** Large appliances can be installed on delivery, except in the far west. */
export const canBeInstalled = (goods: Goods, region: Region[]) =>
  goods.item.type === 1 && isHeavy(goods) && canDeliverTo(goods, region);
