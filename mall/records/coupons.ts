/*
 * Creates the mall's coupons and decides who may claim or still use one. `claim` changes the
 * coupon objects in place, lowering `left` and adding to `holders`, and `couponRow` and `isHeld`
 * read the same objects. Use is not stored on a coupon: `isHeld` works it out from the standing
 * orders each time.
 */
import type { ClaimableCoupon } from 'app/records/coupon';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { Refusal } from '../refusal';
import type { MallState } from '../state';
import { progressOf } from './book/progress';
import { standingLines } from './book/taken';
import { CASES } from './cases';
import type { Person } from './people';
import { isCovered, type Offer, promotionOf } from './promotion';
import { DAY } from './seeded';

export interface Coupon extends Offer {
  /** How many can still be claimed. */
  left: number;
  /** Offered on item pages and in the cart; the others come with a booking, a purchase or a code. */
  isOffered: boolean;
  /**
   * Person ids; a set, so one person can claim a coupon only once.
   */
  holders: Set<number>;
  /** The pledge that buys it. */
  pledgeItemId?: number;
}

/**
 * The list below gives amounts in yuan, while promotions hold fen: 100 off 2000 is stored as
 * 10,000 and 200,000.
 */
const YUAN = 100;

export function createCoupons(now: number): Coupon[] {
  // `more` is spread last, so it can replace any default, including the stock of 500 and the empty
  // set of holders.
  const coupon = (
    id: number,
    type: number,
    name: string,
    [reduce, over]: [reduce: number, over: number],
    covers: Offer['covers'],
    restrictions: string,
    more: Partial<Coupon> = {},
  ): Coupon => ({
    covers,
    left: 500,
    isOffered: true,
    holders: new Set(),
    promotion: promotionOf(
      now,
      { id, name, type },
      {
        endAt: now + 30 * DAY,
        behaviorParams: { reduceFee: reduce * YUAN },
        conditionParams: { conditionFee: over * YUAN },
        extra: { restrictions },
      },
    ),
    ...more,
  });

  // The ids are fixed because other records name them: a booking campaign lists 7004 and 7005 as
  // its coupons.
  return [
    coupon(
      7001,
      PromotionType.orderCoupon,
      '全场满2000减100',
      [100, 2000],
      [10, 11, 12, 13, 14, 15, 16],
      '全场通用，赠品与积分商品除外',
    ),
    coupon(7002, PromotionType.itemCoupon, '冰箱专享券', [200, 3000], [10], '冰箱冷柜可用'),
    coupon(7003, PromotionType.itemCoupon, '洗护专享券', [150, 1999], [11], '洗衣机、干衣机可用', {
      holders: new Set([1001]),
    }),
    coupon(7004, PromotionType.orderCoupon, '返券50元', [50, 299], [17], '生活小家电可用', {
      isOffered: false,
    }),
    coupon(7005, PromotionType.itemCoupon, '返券30元', [30, 199], [17], '生活小家电可用', {
      isOffered: false,
    }),
    coupon(7006, PromotionType.itemCoupon, '空调限量券', [500, 4000], [12], '空调可用，先到先得', {
      left: 0,
    }),
    coupon(
      7101,
      PromotionType.pledgeCoupon,
      '冰箱认筹抵扣500元',
      [500, 2000],
      [10],
      '认筹所得，冰箱冷柜可用',
      {
        isOffered: false,
        pledgeItemId: CASES.pledge,
        holders: new Set([1002]),
      },
    ),
    coupon(
      7102,
      PromotionType.pledgeCoupon,
      '洗衣机认筹抵扣300元',
      [300, 1500],
      [11],
      '认筹所得，洗衣机可用',
      {
        isOffered: false,
        pledgeItemId: CASES.pledgeWarmup,
      },
    ),
    coupon(7007, PromotionType.itemCoupon, '厨电券', [300, 4000], [16], '厨房大电可用'),
  ];
}

/** Whether somebody has a coupon that no standing order of theirs uses. */
export function isHeld(state: MallState, promotionId: number, { id }: Person): boolean {
  // An unknown id leaves this undefined; nothing then counts as owned, and the answer is false.
  const coupon = state.coupons.find(({ promotion }) => promotion.id === promotionId);
  const lines = standingLines(state).filter(({ order, quantity }) => order.buyerId === id && quantity > 0);
  // Each paid line for the pledge item earns one coupon, whatever its quantity. Dropping the last
  // two digits of an SKU id gives the item id, so 1010203 belongs to item 10102.
  const pledged = lines.filter(
    ({ order, line }) =>
      Math.floor(line.skuId / 100) === coupon?.pledgeItemId && progressOf(state, order).paidAt,
  );
  // A coupon may stand on a line, on the shop's part or on the platform's part of an order. Orders
  // of one purchase share a single use, hence the set of purchases. Somebody with one claimed and
  // one pledged coupon still has one after one purchase, as 2 > 1, and none after two.
  const usedIn = lines
    .filter(({ order, line }) =>
      [line.promotionId, order.shopPromotionId, order.platformPromotionId].includes(promotionId),
    )
    .map(({ order }) => order.purchase);
  return (coupon?.holders.has(id) ? 1 : 0) + pledged.length > new Set(usedIn).size;
}

/**
 * Tells whether it was claimed, not whether it can still be used; orders are not looked at.
 */
export const couponRow = ({ promotion, holders }: Coupon, person?: Person): ClaimableCoupon => ({
  promotion,
  hasReceived: !!person && holders.has(person.id),
});

/**
 * Coupons that have run out stay in the list; `claim` is what refuses them.
 */
export const couponsFor = (coupons: Coupon[], itemId: number) =>
  coupons.filter((coupon) => coupon.isOffered && isCovered(coupon, itemId));

/**
 * Everything that can refuse comes before the first change, so a failed claim takes no coupon.
 * Holders are checked before the stock, so they are told that they have it even when none is left.
 */
export function claim(coupons: Coupon[], promotionId: number, person: Person): Coupon {
  const coupon = coupons.find(({ promotion }) => promotion.id === promotionId);
  if (!coupon) throw new Refusal(404, '优惠券不存在');
  if (coupon.holders.has(person.id)) throw new Refusal(400, '您已领取过该优惠券');
  if (!coupon.left) throw new Refusal(400, '优惠券超出设定发送量');
  coupon.left -= 1;
  coupon.holders.add(person.id);
  return coupon;
}
