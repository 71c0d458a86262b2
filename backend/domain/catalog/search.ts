import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { findCampaigns } from '../promotions/campaigns';
import { findOfferedCoupons } from '../promotions/coupons';
import { isCovered, isRunning, isWarmingUp, type Offer } from '../promotions/promotion';
import type { Region } from '../regions';
import { isPartnerShop } from '../shops/shops';
import { type CatalogItem, canDeliverTo, type Goods } from './catalog';
import { DEPARTMENTS, SPARE_PARTS } from './departments';

export interface SearchQuery {
  words: string;
  categoryIds: number[];
  brandIds: number[];
  promotionIds: number[];
  shopId?: number;
  attributes: string[];
  isInStock: boolean;
  region: Region[];
  minPrice?: number;
  maxPrice?: number;
}

export const BRANDS = [
  { id: 1, name: '曜岑' },
  { id: 2, name: '岑境' },
  { id: 3, name: '小曜' },
];

const getBrand = ({ item }: Goods) =>
  BRANDS.find(({ name }) => item.name.replace(/【.*】/, '').startsWith(name));

const getDepartment = ({ category }: Goods) =>
  DEPARTMENTS.find(({ categories }) => categories.includes(category));

const isForSale = ({ item }: Goods) => item.type === 1 && item.status === 1;

/** The attributes by which the filter drawer can find this item, as name and value. */
const getFilterAttributes = ({ category, listing }: Goods) => [
  ...Object.entries(category.parameters).filter(([name]) => /等级|方式|类型/.test(name)),
  ...Object.keys(listing.sizes).map((size): [string, string] => [category.sizeName, size]),
];

function mentions(goods: Goods, words: string): boolean {
  const { item, category, listing } = goods;
  if (category === SPARE_PARTS && !words.includes(category.name)) return false;
  const text = [item.name, listing.model, listing.slogan, category.name, getDepartment(goods)?.name]
    .join(' ')
    .toLowerCase();
  return words
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.includes(word));
}

const promotions = ({ campaigns, shopOffers, giftOffers, combinations, coupons }: BackendState): Offer[] => [
  ...campaigns,
  ...shopOffers,
  ...giftOffers,
  ...combinations,
  ...coupons,
];

/** Whether the shop sells the item. Partner shops sell everything, other shops only their own items. */
const isSoldByShop = (shopId: number, { item }: Goods) => isPartnerShop(shopId) || item.shopId === shopId;

/** A shop's recommendations: its best-selling items. */
export const getRecommendedGoods = (state: BackendState, shopId: number): Goods[] =>
  [...state.catalog.values()]
    .filter((goods) => isForSale(goods) && goods.category !== SPARE_PARTS && isSoldByShop(shopId, goods))
    .sort(SORT_ORDERS['0_0_2_0_0'])
    .slice(0, 30);

export function searchGoods(state: BackendState, query: SearchQuery): Goods[] {
  const offers = promotions(state).filter(({ promotion }) => query.promotionIds.includes(promotion.id));
  const selected = query.attributes.map((key) => key.split(':'));
  const groups = [...new Set(selected.map(([group]) => group))];
  return [...state.catalog.values()].filter((goods) => {
    const { item, category } = goods;
    const attributes = getFilterAttributes(goods);
    return (
      isForSale(goods) &&
      (!query.shopId || isSoldByShop(query.shopId, goods)) &&
      mentions(goods, query.words) &&
      (!query.categoryIds.length ||
        query.categoryIds.some((id) => id === category.id || id === getDepartment(goods)?.id)) &&
      (!query.brandIds.length || query.brandIds.includes(getBrand(goods)?.id ?? 0)) &&
      (!query.promotionIds.length || offers.some((offer) => isCovered(offer, item.id))) &&
      groups.every((group) =>
        attributes.some(
          ([name, value]) => name === group && selected.some(([g, v]) => g === group && v === value),
        ),
      ) &&
      (!query.isInStock || (item.stockQuantity > 0 && canDeliverTo(goods, query.region))) &&
      item.highPrice >= (query.minPrice ?? 0) &&
      item.lowPrice <= (query.maxPrice ?? Number.POSITIVE_INFINITY)
    );
  });
}

/** The default order mixes the categories: the first item of each, then the second of each, and so on. */
const getDefaultPosition = ({ id }: CatalogItem) => (id % 100) * 1000 + Math.floor(id / 100);

type Comparator = (a: Goods, b: Goods) => number;

/**
 * Comparators by the value of the `sort` parameter. Each of its five positions is one criterion, and the app sets at
 * most one.
 */
export const SORT_ORDERS: Record<string, Comparator> = {
  '0_0_0_0_0': (a, b) => getDefaultPosition(a.item) - getDefaultPosition(b.item),
  '1_0_0_0_0': (a, b) => a.item.lowPrice - b.item.lowPrice,
  '2_0_0_0_0': (a, b) => b.item.lowPrice - a.item.lowPrice,
  '0_0_2_0_0': (a, b) => b.item.saleQuantity - a.item.saleQuantity,
  '0_0_0_0_2': (a, b) => b.score - a.score,
};

const BANNERS: Record<number, string> = {
  [PromotionType.booking]: '新品预约 抢先享',
  [PromotionType.flashSale]: '限时秒杀 抢完即止',
  [PromotionType.presale]: '预售 付定金立减',
  [PromotionType.staffPurchase]: '工会福利价',
  [PromotionType.pledge]: '一元认筹 抵现金',
};

/** The item as it is shown in lists (`ItemCard`). */
export function toItemCard(state: BackendState, goods: Goods, person: Person | undefined, now: number) {
  const { id, name, mainImage, lowPrice, highPrice, saleQuantity, stockQuantity, channel, extra } =
    goods.item;
  const campaigns = findCampaigns(state.campaigns, id, person);
  const running = campaigns.filter((campaign) => isRunning(campaign, now));
  const warm = campaigns.find((campaign) => isWarmingUp(campaign, now));
  const offers = [...state.shopOffers, ...state.giftOffers, ...findOfferedCoupons(state.coupons, id)];
  return {
    id,
    name,
    mainImage,
    lowPrice,
    highPrice,
    saleQuantity,
    saleStatus: stockQuantity > 0 && channel !== 1 ? 1 : 0,
    tag: typeof extra.tagInfo === 'string' ? JSON.parse(extra.tagInfo) : undefined,
    promotionTypes: [...running, ...offers.filter((offer) => isCovered(offer, id))].map(
      ({ promotion }) => promotion.type,
    ),
    promotionTags: running
      .filter(({ promotion }) => promotion.type in BANNERS)
      .map(({ promotion }) => ({
        promotionType: promotion.type,
        tagDesc: BANNERS[promotion.type],
        promotionInfo: { status: 1, channel: '4' },
      })),
    warmTag: warm && {
      promotionType: warm.promotion.type,
      tagDesc: warm.promotion.extra.warmupTitle,
    },
  };
}

/** The groups of the filter drawer, with the number of matches for each value. */
export function getSearchFilters(found: Goods[]) {
  const groups = new Map<string, Map<string, number>>();
  for (const [group, name] of found.flatMap(getFilterAttributes)) {
    const names = groups.get(group) ?? new Map<string, number>();
    groups.set(group, names.set(name, (names.get(name) ?? 0) + 1));
  }
  return {
    brands: BRANDS.filter(({ id }) => found.some((goods) => getBrand(goods)?.id === id)),
    backCategories: [...new Set(found.map(({ category }) => category))].map(({ id, name }) => ({ id, name })),
    attributes: [...groups].map(([group, names]) => ({
      group,
      nameAndCounts: [...names].map(([name, count]) => ({ name, count, key: `${group}:${name}` })),
    })),
  };
}

/** Search suggestions: matching categories first, then items. */
export function getSuggestions(state: BackendState, keyword: string) {
  const names = [...DEPARTMENTS, ...DEPARTMENTS.flatMap(({ categories }) => categories)].map(
    ({ name }) => name,
  );
  const items = [...state.catalog.values()].filter((goods) => isForSale(goods) && mentions(goods, keyword));
  return [
    ...names.filter((name) => name.includes(keyword)).map((suggest) => ({ suggest, jumpType: 1, jumpId: 0 })),
    ...items
      .slice(0, 8)
      .map(({ item }) => ({ suggest: item.name.replace(/【.*】/, ''), jumpType: 2, jumpId: item.id })),
  ];
}
