import type { ImageName } from 'app/images/index';

/** A benefit of a member level. */
export interface Equity {
  text: string;
  image: ImageName;
}

const equities: Equity[] = [
  { text: '积分换好礼', image: 'member/equity_4' },
  { text: '30天退换货保障', image: 'member/equity_2' },
  { text: '会员日特权', image: 'member/equity_5' },
  { text: '亲友优惠码', image: 'member/equity_3' },
  { text: '免费半年延保', image: 'member/equity_1' },
  { text: '积分抵现', image: 'member/equity_6' },
  { text: '专属客服', image: 'member/equity_7' },
  { text: '新品试用优先', image: 'member/equity_9' },
];

export interface Level {
  level: number;
  icon: ImageName;
  /** The condition for reaching the level. */
  label: string;
  /** The growth value at which the level starts. */
  growthValue: number;
  equities: Equity[];
}

const createLevel = (level: number, growthValue: number, equityCount: number): Level => ({
  level,
  icon: `member/vip_${level}` as ImageName,
  label: growthValue ? `${growthValue}成长值` : '注册会员',
  growthValue,
  equities: equities.slice(0, equityCount),
});

export const levels = [
  createLevel(1, 0, 5),
  createLevel(2, 1000, 6),
  createLevel(3, 15_000, 6),
  createLevel(4, 25_000, 8),
  createLevel(5, 50_000, 8),
];
