import type { ItemCard } from 'app/domain/item';
import { getCardBanner, getCardLabels } from './cardLabels';
import { formatCardPrice } from './formatCardPrice';
import { splitItemName } from './splitItemName';

const card = (fields: Partial<ItemCard>): ItemCard => ({
  id: 1,
  name: '冰箱',
  mainImage: '',
  lowPrice: 500,
  highPrice: 800,
  ...fields,
});
const tag = (promotionType: number, tagDesc: string, channel = '4') => ({
  promotionType,
  tagDesc,
  promotionInfo: { channel },
});
const warmTag = { promotionType: 3, tagDesc: '明日开抢' };

test.each<[Partial<ItemCard>, string]>([
  [{ lowPrice: 500, highPrice: 800 }, '¥5.00-8.00'],
  [{ lowPrice: 500, highPrice: 500 }, '¥5.00'],
  [{ lowPrice: 500, highPrice: 800, price: 1990 }, '¥19.90'],
  [{ lowPrice: 500, highPrice: 800, price: 0 }, '¥5.00-8.00'],
])('a card with %j shows the price %s', (fields, price) => {
  expect(formatCardPrice(card(fields))).toBe(price);
});

test('shows each promotion label once, and none for upcoming promotions', () => {
  expect(getCardLabels(card({ promotionTypes: [1, 26, 22, 2, 25, 3], warmTag }))).toEqual(['券', '满减']);
  expect(getCardLabels(card({}))).toEqual([]);
});

test.each<[string, Partial<ItemCard>, string | undefined]>([
  ['the first promotion that has a banner', { promotionTags: [tag(22, '满减'), tag(26, '秒杀')] }, '秒杀'],
  ['an upcoming promotion', { promotionTags: [tag(26, '')], warmTag }, '明日开抢'],
  [
    'nothing for a promotion of another channel',
    { promotionTags: [tag(26, '秒杀', '1')], warmTag },
    undefined,
  ],
])('the banner shows %s', (_, fields, banner) => {
  expect(getCardBanner(card(fields))).toBe(banner);
});

test('shows the part of a name in 【】 on a line of its own', () => {
  expect(splitItemName('曜岑【新品】冰箱【直降】')).toEqual({
    headline: '【新品】',
    title: '曜岑冰箱【直降】',
  });
  expect(splitItemName('曜岑 冰箱')).toEqual({ title: '曜岑 冰箱' });
});
