import type { ClaimableCoupon } from 'app/domain/coupon';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { HttpError } from '../../httpError';
import type { Person } from '../accounts/people';
import { TEST_ITEMS } from '../catalog/testItems';
import { DAY } from '../seededRandom';
import { createPromotion, isCovered, type Offer } from './promotion';

/** A coupon that belongs to a user. Use in an order isn't stored here, because it is calculated from the orders. */
export interface OwnedCoupon {
  id: number;
  personId: number;
  /** The ID of the friend who gave it, or the code that was entered for it. */
  source?: number | string;
  outcome?: 'used' | 'given';
}

export interface Coupon extends Offer {
  /** How many pieces can still be claimed. */
  remaining: number;
  /** Whether users can claim it on item screens and in the cart. Others come with a booking, a purchase or a code. */
  isOffered: boolean;
  ownedCoupons: OwnedCoupon[];
  /** Whether the operators have cancelled it. */
  isVoid?: boolean;
  /** The pledge that has to be bought to get this coupon. */
  pledgeItemId?: number;
}

const YUAN = 100;

/** For new users, and for adding certain items to the cart. */
export const WELCOME_COUPON_IDS = [7004, 7005];

export function createCoupons(now: number): Coupon[] {
  const coupon = (
    id: number,
    type: number,
    name: string,
    [reduce, over]: [reduce: number, over: number],
    coveredIds: Offer['coveredIds'],
    restrictions: string,
    more: Partial<Coupon> = {},
  ): Coupon => ({
    coveredIds,
    remaining: 500,
    isOffered: true,
    ownedCoupons: [],
    promotion: createPromotion(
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

  const coupons = [
    coupon(
      7001,
      PromotionType.orderCoupon,
      '全场满2000减100',
      [100, 2000],
      [10, 11, 12, 13, 14, 15, 16],
      '全场通用，赠品与积分商品除外',
    ),
    coupon(7002, PromotionType.itemCoupon, '冰箱专享券', [200, 3000], [10], '冰箱冷柜可用'),
    coupon(7003, PromotionType.itemCoupon, '洗护专享券', [150, 1999], [11], '洗衣机、干衣机可用'),
    coupon(7004, PromotionType.orderCoupon, '返券50元', [50, 299], [17], '生活小家电可用', {
      isOffered: false,
    }),
    coupon(7005, PromotionType.itemCoupon, '返券30元', [30, 199], [17], '生活小家电可用', {
      isOffered: false,
    }),
    coupon(7006, PromotionType.itemCoupon, '空调限量券', [500, 4000], [12], '空调可用，先到先得', {
      remaining: 0,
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
        pledgeItemId: TEST_ITEMS.pledge,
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
        pledgeItemId: TEST_ITEMS.pledgeWarmup,
      },
    ),
    coupon(7007, PromotionType.itemCoupon, '厨电券', [300, 4000], [16], '厨房大电可用'),
    coupon(7008, PromotionType.itemCoupon, '投影仪专享券', [80, 999], [132], '投影仪可用', {
      isOffered: false,
    }),
    coupon(7009, PromotionType.itemCoupon, '电视换新券', [200, 2999], [13], '电视可用', { isOffered: false }),
    coupon(7010, PromotionType.itemCoupon, '净水节专享券', [100, 999], [15], '净水器可用', {
      isOffered: false,
      isVoid: true,
    }),
    coupon(7451, PromotionType.qCode, '曜岑亲友码', [200, 2000], [13, 14], '电视、清洁电器可用', {
      isOffered: false,
    }),
    coupon(7452, PromotionType.qCode, '曜岑共享码', [50, 1000], [14], '清洁电器可用', {
      isOffered: false,
    }),
  ];
  const byId = (id: number) => coupons.find(({ promotion }) => promotion.id === id) as Coupon;
  byId(7008).promotion.extra.canGiveAway = '1';
  byId(7009).promotion.endAt = now - 2 * DAY;
  Object.assign(byId(7451).promotion.extra, { discountLevel: '立减200元' });
  Object.assign(byId(7452).promotion.extra, { discountLevel: '立减50元', isCommon: '1' });
  for (const [id, personId, ...outcomes] of SEED_OWNED_COUPONS)
    for (const outcome of outcomes) giveCoupon(byId(id), personId, undefined).outcome = outcome;
  return coupons;
}

/** Coupons in the seed data: the ID of the coupon, its owner, and the outcome of each piece. */
const SEED_OWNED_COUPONS: [id: number, personId: number, ...outcomes: OwnedCoupon['outcome'][]][] = [
  [7003, 1001, undefined],
  [7101, 1002, undefined],
  [7008, 1001, undefined, undefined, 'used', 'given'],
  [7009, 1001, undefined],
  [7010, 1001, undefined],
  [7451, 1001, undefined, 'used'],
  [7452, 1001, undefined],
];

/** Gives the person another piece of this coupon. */
export function giveCoupon(
  { promotion, ownedCoupons: pieces }: Coupon,
  personId: number,
  from?: OwnedCoupon['source'],
): OwnedCoupon {
  const piece: OwnedCoupon = { id: promotion.id * 1000 + pieces.length + 1, personId, source: from };
  pieces.push(piece);
  return piece;
}

/** Whether the person has claimed this coupon. Each person can do so once; pieces from friends don't count. */
const hasClaimed = ({ ownedCoupons: pieces }: Coupon, personId: number) =>
  pieces.some((piece) => piece.personId === personId && typeof piece.source !== 'number');

export const toClaimableCoupon = (coupon: Coupon, person?: Person): ClaimableCoupon => ({
  promotion: coupon.promotion,
  hasReceived: !!person && hasClaimed(coupon, person.id),
});

export const findOfferedCoupons = (coupons: Coupon[], itemId: number) =>
  coupons.filter((coupon) => coupon.isOffered && isCovered(coupon, itemId));

export function claimCoupon(coupons: Coupon[], promotionId: number, person: Person): Coupon {
  const coupon = coupons.find(({ promotion }) => promotion.id === promotionId);
  if (!coupon) throw new HttpError(404, '优惠券不存在');
  if (hasClaimed(coupon, person.id)) throw new HttpError(400, '您已领取过该优惠券');
  if (!coupon.remaining) throw new HttpError(400, '优惠券超出设定发送量');
  coupon.remaining -= 1;
  giveCoupon(coupon, person.id);
  return coupon;
}
