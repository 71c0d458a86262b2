/*
 * Builds the shop's goods in memory from the category listings and answers questions about price,
 * stock, delivery and services. `createCatalogue` gives each listing an id from its place in its
 * category, and `goodsOf` derives type, SKUs, price range and total stock from it. Ids are nested:
 * an SKU id is its item id times 100 plus a position, which is how `skuById` gets back to the
 * item. Particular ids in `CASES` override status, stock, type or channel.
 */
import type * as App from 'app/records/item';
import { HttpError } from '../httpError';
import { goodsPicture } from '../pictures/address';
import { FINISHES } from '../pictures/paint';
import { CASES } from './cases';
import { ALL_CATEGORIES, itemIdOf } from './departments';
import type { Category, Listing } from './listings/listing';
import type { Region } from './regions';
import { seeded, seededOf } from './seeded';

export type CatalogItem = Required<Omit<App.CatalogItem, 'price'>> & {
  saleQuantity: number;
  advertise: string;
  extra: { tagInfo?: string; originalPriceName?: string };
};

export type Sku = Required<Omit<App.Sku, 'freeMixInfo' | 'isArbitrage'>> & {
  extra: { isDefaultSku: string };
};

/** One item with all that the shop keeps about it. */
export interface Goods {
  item: CatalogItem;
  skus: Sku[];
  category: Category;
  listing: Listing;
  score: number;
}

export type Catalogue = Map<number, Goods>;

export const OWN_SHOP = 1;
/** Who sells a department; all others are the mall's own. */
const SHOPS: Record<number, { shopId: number; shopName: string }> = {
  17: { shopId: 2, shopName: '小曜生活旗舰店' },
};
const COLOUR = '颜色';
const TYPES: Record<string, number> = { GIFT: 3, PT: 5, VAS: 6, EX: 7, RC: 8 };
/**
 * Applied to the item and to each of its SKUs alike; ids not named here get 1.
 */
const STATUSES: Record<number, number> = { [CASES.offShelf]: -1, [CASES.frozen]: -2, [CASES.deleted]: -3 };
const LABELS = [
  { name: '新品', bgColor: '00A6AA', fontColor: 'FFFFFF' },
  { name: '热卖', bgColor: 'F26522', fontColor: 'FFFFFF' },
  { name: '官方补贴', bgColor: 'D9161C', fontColor: 'FFFFFF' },
];

export const isForPoints = ({ type }: Pick<CatalogItem, 'type'>) => type === 5 || type === 7;

/** Got for a certificate, and for no points. */
export const isForCertificate = ({ listing }: Pick<Goods, 'listing'>) => listing.model.startsWith('EX-');

/**
 * The model's part before the first dash picks the type, so "EX-20" gives 7; an unknown prefix
 * gives 1, ordinary goods.
 */
const typeOf = (id: number, { model }: Listing) =>
  id === CASES.virtualPointsItem ? 7 : (TYPES[model.split('-')[0]] ?? 1);

function stockFor(itemId: number, skuIndex: number): number {
  if (itemId === CASES.soldOut) return 0;
  // Index 3 counts through finishes first, then sizes: with three sizes it is the second finish in
  // its first size.
  if (itemId === CASES.partlySoldOut && skuIndex === 3) return 0;
  if (itemId === CASES.lastPiece) return 1;
  return seeded(`stock ${itemId} ${skuIndex}`, 12, 260);
}

/** The crossed-out list price, a tenth to a quarter above the selling price, in whole ten yuan. */
const listPrice = (itemId: number, price: number) =>
  seeded(`list ${itemId}`, 0, 3) ? Math.ceil((price * seeded(itemId, 110, 126)) / 100_000) * 1000 : price;

/** In fen, or in points with the price in fen that the goods have elsewhere. */
function pricesOf(itemId: number, type: number, listing: Listing, listed: number) {
  // Has to come before the points test, because an "EX-" model normally has type 7 and would be
  // priced in points there.
  if (isForCertificate({ listing })) return { price: 0, originPrice: listed * 100 };
  // 5000 points go with an original price of 50000 fen, or 500 yuan.
  if (isForPoints({ type })) return { price: listed, originPrice: listed * 10 };
  return { price: listed * 100, originPrice: listPrice(itemId, listed * 100) };
}

/** The size that the name promises is the first one: an item opens with it, at its price. */
const byPromise = ({ name, sizes }: Listing) =>
  Object.entries(sizes).sort(([one], [other]) => Number(name.includes(other)) - Number(name.includes(one)));

function skusOf(itemId: number, { sizeName }: Category, listing: Listing, type: number): Sku[] {
  const choices = listing.finishes.flatMap((finish) =>
    byPromise(listing).map(([size, price]) => ({ finish, size, price })),
  );
  return choices.map(({ finish, size, price: listed }, index) => {
    const { price, originPrice } = pricesOf(itemId, type, listing, listed);
    const colour = FINISHES[finish].name;
    return {
      id: itemId * 100 + index + 1,
      itemId,
      name: `${listing.name.replace(/【.*】/, '')} ${colour} ${size}`,
      skuCode: `${listing.model}-${index + 1}`,
      status: STATUSES[itemId] ?? 1,
      price,
      stockQuantity: stockFor(itemId, index),
      attrs: [
        { attrKey: COLOUR, attrVal: colour },
        { attrKey: sizeName, attrVal: size },
      ],
      image: goodsPicture(listing.drawing, finish),
      extraPrice: { originPrice },
      extra: { isDefaultSku: index === 0 ? '1' : '0' },
    };
  });
}

function goodsOf(category: Category, listing: Listing, id: number): Goods {
  const type = typeOf(id, listing);
  const skus = skusOf(id, category, listing, type);
  const prices = skus.map(({ price }) => price);
  const picture = goodsPicture(listing.drawing, listing.finishes[0]);
  // The two undefined entries let some items go without a label; `tagInfo` is then left out.
  const label = seededOf(`label ${id}`, [undefined, undefined, ...LABELS]);
  return {
    category,
    listing,
    skus,
    score: seeded(`score ${id}`, 440, 500) / 100,
    item: {
      id,
      name: listing.name,
      type,
      status: STATUSES[id] ?? 1,
      channel: id === CASES.soldOutByChannel ? 1 : 0,
      ...(SHOPS[Math.floor(category.id / 10)] ?? { shopId: OWN_SHOP, shopName: '曜岑官方商城' }),
      mainImage: picture,
      listMainImage: picture,
      lowPrice: Math.min(...prices),
      highPrice: Math.max(...prices),
      stockQuantity: skus.reduce((sum, { stockQuantity }) => sum + stockQuantity, 0),
      saleQuantity: Math.round(seeded(`sold ${id}`, 40, 9800) / (1 + Math.min(...prices) / 400_000)),
      specification: listing.line,
      advertise: listing.line,
      extra: {
        defaultSkuId: skus[0].id,
        ...(id === CASES.withVideo && { videoId: 'v13101' }),
        ...(label && { tagInfo: JSON.stringify({ isShowOnDetail: true, ...label }) }),
        ...(isForPoints({ type }) && { originalPriceName: '参考价' }),
      },
    },
  };
}

export const createCatalogue = (): Catalogue =>
  new Map(
    ALL_CATEGORIES.flatMap((category) =>
      category.listings.map((listing, index): [number, Goods] => {
        // The id depends on the listing's position, so a listing inserted before others shifts
        // their ids, and with them the seeds for stock, list price, score, label and sales.
        const id = itemIdOf(category, index);
        return [id, goodsOf(category, listing, id)];
      }),
    ),
  );

export function goodsById(catalogue: Catalogue, itemId: number): Goods {
  const goods = catalogue.get(itemId);
  if (!goods) throw new HttpError(404, '查询商品详情失败');
  return goods;
}

export function skuById(catalogue: Catalogue, skuId: number): { goods: Goods; sku: Sku } {
  // SKU 1710203 leads to item 17102, whose SKUs are then searched for the full id.
  const goods = catalogue.get(Math.floor(skuId / 100));
  const sku = goods?.skus.find(({ id }) => id === skuId);
  if (!goods || !sku) throw new HttpError(404, `"skuId" ${skuId} is no SKU`);
  return { goods, sku };
}

const FAR_PROVINCES = [540000, 650000];

/** Heavy goods aren't sent to the far west. */
export const canDeliverTo = ({ category }: Goods, [province]: Region[]) =>
  category.measures[3] < 20 || !FAR_PROVINCES.includes(province.id);

/** The rows of the SKU selector: colours with their picture, then sizes. */
export const choicesOf = ({ category, listing }: Goods) => [
  {
    attrKey: COLOUR,
    skuAttributes: listing.finishes.map((finish) => ({
      attrVal: FINISHES[finish].name,
      showImage: true,
      image: goodsPicture(listing.drawing, finish),
    })),
  },
  {
    attrKey: category.sizeName,
    skuAttributes: Object.keys(listing.sizes).map((attrVal) => ({ attrVal, showImage: false, image: '' })),
  },
];

const SERVICES = { warranty: 90201, cleaning: 90202 };

/** The value-added services that a shopper can add to an item. */
export const servicesFor = ({ item, category }: Goods): number[] => {
  // The type test also keeps out goods priced in points, whose `lowPrice` can't be compared with
  // 50000 fen, or 500 yuan.
  if (item.type !== 1 || item.lowPrice < 50_000) return [];
  return /空调|洗衣机|油烟机/.test(category.name) ? Object.values(SERVICES) : [SERVICES.warranty];
};

/** Large appliances come with a fitter, except to the far west. */
export const canBeInstalled = (goods: Goods, region: Region[]) =>
  goods.item.type === 1 && goods.category.measures[3] >= 20 && canDeliverTo(goods, region);
