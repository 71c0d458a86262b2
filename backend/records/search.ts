/*
 * Searches the catalogue and shapes what the search pages show. A SearchQuery goes through find,
 * which tests the goods against all its conditions; SORT_ORDERS holds the comparisons for sorting
 * them, cardOf turns one item into a list card, and facetsOf counts the filters that the matches
 * offer. The keys made by facetsOf have the form that find expects back in the query's attributes.
 * While somebody types, suggestionsFor uses the same word matching as find.
 */
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { MallState } from '../state';
import { campaignsOf } from './campaigns';
import { type CatalogItem, canDeliverTo, type Goods } from './catalogue';
import { couponsFor } from './coupons';
import { DEPARTMENTS, SPARE_PARTS } from './departments';
import type { Person } from './people';
import { isCovered, isRunning, isWarmingUp, type Offer } from './promotion';
import type { Region } from './regions';
import { isPartnerShop } from './shops';

/**
 * Empty lists, empty words and absent optional fields don't narrow the search. The region matters
 * only together with isInStock.
 */
export interface SearchQuery {
  words: string;
  categoryIds: number[];
  brandIds: number[];
  promotionIds: number[];
  shopId?: number;
  /**
   * Keys of the form "group:value", as facetsOf hands them out.
   */
  attributes: string[];
  isInStock: boolean;
  region: Region[];
  from?: number;
  to?: number;
}

export const BRANDS = [
  { id: 1, name: '曜岑' },
  { id: 2, name: '岑境' },
  { id: 3, name: '小曜' },
];

/**
 * A leading label in 【】 is removed first, as the brand must stand at the start of the name:
 * "【新品】小曜" belongs to brand 3. Items of no listed brand give undefined.
 */
const brandOf = ({ item }: Goods) =>
  BRANDS.find(({ name }) => item.name.replace(/【.*】/, '').startsWith(name));

/**
 * Compares category objects by identity, so goods must hold the very objects that DEPARTMENTS
 * lists.
 */
const departmentOf = ({ category }: Goods) =>
  DEPARTMENTS.find(({ categories }) => categories.includes(category));

const isSold = ({ item }: Goods) => item.type === 1 && item.status === 1;

/** What the filter drawer offers for an item, as "group:value". */
const attributesOf = ({ category, listing }: Goods) => [
  ...Object.entries(category.parameters).filter(([name]) => /等级|方式|类型/.test(name)),
  ...Object.keys(listing.sizes).map((size): [string, string] => [category.sizeName, size]),
];

function mentions(goods: Goods, words: string): boolean {
  const { item, category, listing } = goods;
  // Spare parts stay hidden unless the words contain the full name of their category, so an empty
  // search leaves them out too.
  if (category === SPARE_PARTS && !words.includes(category.name)) return false;
  // A missing department joins as empty text, so it adds nothing to match.
  const text = [item.name, listing.model, listing.line, category.name, departmentOf(goods)?.name]
    .join(' ')
    .toLowerCase();
  // All words must occur, in any order and anywhere in the text. Empty words split into one empty
  // string, which every text includes, so they match everything.
  return words
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.includes(word));
}

/**
 * Puts the five kinds of offer into one list, so that find can look them up by promotion ID
 * without knowing their kind.
 */
const promotions = ({ campaigns, shopOffers, giftOffers, combinations, coupons }: MallState): Offer[] => [
  ...campaigns,
  ...shopOffers,
  ...giftOffers,
  ...combinations,
  ...coupons,
];

/** The partners sell what the mall's own shops sell. */
const isSoldIn = (shopId: number, { item }: Goods) => isPartnerShop(shopId) || item.shopId === shopId;

/** What a shop puts forward: its best sellers. */
export const recommendedIn = (state: MallState, shopId: number): Goods[] =>
  [...state.catalogue.values()]
    .filter((goods) => isSold(goods) && goods.category !== SPARE_PARTS && isSoldIn(shopId, goods))
    .sort(SORT_ORDERS['0_0_2_0_0'])
    .slice(0, 30);

export function find(state: MallState, query: SearchQuery): Goods[] {
  // Resolved once before the catalogue is walked. If none of the wanted IDs is known, the list is
  // empty and no goods pass the promotion test.
  const offers = promotions(state).filter(({ promotion }) => query.promotionIds.includes(promotion.id));
  const chosen = query.attributes.map((key) => key.split(':'));
  // Values of one group are alternatives, while different groups must all be met: two sizes and
  // one type find goods of that type in either size.
  const groups = [...new Set(chosen.map(([group]) => group))];
  // The price test asks whether the ranges overlap, not whether one lies in the other: an item
  // from 100 to 300 passes with a lower limit of 200, because its highPrice reaches it. A category
  // ID may also be that of a department, which takes in all its categories. Goods without a brand
  // count as brand 0, which no entry of BRANDS has.
  return [...state.catalogue.values()].filter((goods) => {
    const { item, category } = goods;
    const attributes = attributesOf(goods);
    return (
      isSold(goods) &&
      (!query.shopId || isSoldIn(query.shopId, goods)) &&
      mentions(goods, query.words) &&
      (!query.categoryIds.length ||
        query.categoryIds.some((id) => id === category.id || id === departmentOf(goods)?.id)) &&
      (!query.brandIds.length || query.brandIds.includes(brandOf(goods)?.id ?? 0)) &&
      (!query.promotionIds.length || offers.some((offer) => isCovered(offer, item.id))) &&
      groups.every((group) =>
        attributes.some(
          ([name, value]) => name === group && chosen.some(([g, v]) => g === group && v === value),
        ),
      ) &&
      (!query.isInStock || (item.stockQuantity > 0 && canDeliverTo(goods, query.region))) &&
      item.highPrice >= (query.from ?? 0) &&
      item.lowPrice <= (query.to ?? Number.POSITIVE_INFINITY)
    );
  });
}

/** Without a wish the list mixes the categories: the first item of each, then the second of each. */
const mixed = ({ id }: CatalogItem) => (id % 100) * 1000 + Math.floor(id / 100);

/**
 * A negative result puts the first item ahead. Sorting is stable, so goods that compare equal keep
 * the order they came in.
 */
type Order = (a: Goods, b: Goods) => number;

/** Five places, one for each way to sort; the app fills at most one of them. */
export const SORT_ORDERS: Record<string, Order> = {
  '0_0_0_0_0': (a, b) => mixed(a.item) - mixed(b.item),
  '1_0_0_0_0': (a, b) => a.item.lowPrice - b.item.lowPrice,
  '2_0_0_0_0': (a, b) => b.item.lowPrice - a.item.lowPrice,
  '0_0_2_0_0': (a, b) => b.item.saleQuantity - a.item.saleQuantity,
  '0_0_0_0_2': (a, b) => b.score - a.score,
};

/**
 * The keys also decide which running campaigns get a tag: cardOf leaves out types that have no
 * text here.
 */
const BANNERS: Record<number, string> = {
  [PromotionType.booking]: '新品预约 抢先享',
  [PromotionType.flashSale]: '限时秒杀 抢完即止',
  [PromotionType.presale]: '预售 付定金立减',
  [PromotionType.staffPurchase]: '工会福利价',
  [PromotionType.pledge]: '一元认筹 抵现金',
};

/** The `ItemCard` of lists. */
export function cardOf(state: MallState, goods: Goods, person: Person | undefined, now: number) {
  const { id, name, mainImage, lowPrice, highPrice, saleQuantity, stockQuantity, channel, extra } =
    goods.item;
  const campaigns = campaignsOf(state.campaigns, id, person);
  // The same campaigns are split by the given time: running ones supply the promotion types and
  // tags, while one that is warming up appears only as warmTag.
  const running = campaigns.filter((campaign) => isRunning(campaign, now));
  // A card has room for one announcement, so the first match wins; without one, warmTag is
  // undefined.
  const warm = campaigns.find((campaign) => isWarmingUp(campaign, now));
  const offers = [...state.shopOffers, ...state.giftOffers, ...couponsFor(state.coupons, id)];
  // An item is on sale with stock left and a channel other than 1. The tagInfo is JSON text and
  // must parse, or the whole card fails; anything but a string gives no tag.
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

/** The filter drawer's groups, counted over all matches. */
export function facetsOf(found: Goods[]) {
  // Maps keep the order of insertion, so groups and their values appear in the order in which the
  // matches first bring them up.
  const groups = new Map<string, Map<string, number>>();
  for (const [group, name] of found.flatMap(attributesOf)) {
    const names = groups.get(group) ?? new Map<string, number>();
    // Setting a name returns the inner map, so this one line both stores a new group and raises
    // the count of a known one.
    groups.set(group, names.set(name, (names.get(name) ?? 0) + 1));
  }
  // Brands keep the order of BRANDS, and those without a match are left out. Categories are made
  // distinct as objects, before their ID and name are taken.
  return {
    brands: BRANDS.filter(({ id }) => found.some((goods) => brandOf(goods)?.id === id)),
    backCategories: [...new Set(found.map(({ category }) => category))].map(({ id, name }) => ({ id, name })),
    attributes: [...groups].map(([group, names]) => ({
      group,
      nameAndCounts: [...names].map(([name, count]) => ({ name, count, key: `${group}:${name}` })),
    })),
  };
}

/** Offers while typing: categories to search for, then items to open. */
export function suggestionsFor(state: MallState, keyword: string) {
  // Departments come before all categories, and that order carries over to the suggestions.
  const names = [...DEPARTMENTS, ...DEPARTMENTS.flatMap(({ categories }) => categories)].map(
    ({ name }) => name,
  );
  const items = [...state.catalogue.values()].filter((goods) => isSold(goods) && mentions(goods, keyword));
  // Names must contain the keyword as typed, whereas items match word by word and regardless of
  // case. Items stop at eight; names have no limit, so an empty keyword offers them all.
  return [
    ...names.filter((name) => name.includes(keyword)).map((suggest) => ({ suggest, jumpType: 1, jumpId: 0 })),
    ...items
      .slice(0, 8)
      .map(({ item }) => ({ suggest: item.name.replace(/【.*】/, ''), jumpType: 2, jumpId: item.id })),
  ];
}
