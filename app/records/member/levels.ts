/*
 * Builds the table of member levels, each with its icon, its threshold in growth value and the
 * benefits it grants.
 */
import type { ImageName } from 'app/images';

export interface Equity {
  text: string;
  picture: ImageName;
}

/**
 * The order matters: each level takes a run from the start, so level 1 gets the first five and
 * level 2 adds the sixth.
 */
const equities: Equity[] = [
  { text: '积分换好礼', picture: 'member/equity_4' },
  { text: '30天退换货保障', picture: 'member/equity_2' },
  { text: '会员日特权', picture: 'member/equity_5' },
  { text: '亲友优惠码', picture: 'member/equity_3' },
  { text: '免费半年延保', picture: 'member/equity_1' },
  { text: '积分抵现', picture: 'member/equity_6' },
  { text: '专属客服', picture: 'member/equity_7' },
  { text: '新品试用优先', picture: 'member/equity_9' },
];

export interface Level {
  level: number;
  icon: ImageName;
  /** What it takes, in words. */
  label: string;
  /** The growth value that it begins with. */
  growthValue: number;
  equities: Equity[];
}

/**
 * A threshold of 0 is falsy, so level 1 reads 注册会员, while level 2 reads 1000成长值.
 */
const levelFrom = (level: number, growthValue: number, equityCount: number): Level => ({
  level,
  icon: `member/vip_${level}` as ImageName,
  label: growthValue ? `${growthValue}成长值` : '注册会员',
  growthValue,
  equities: equities.slice(0, equityCount),
});

export const levels = [
  levelFrom(1, 0, 5),
  levelFrom(2, 1000, 6),
  levelFrom(3, 15_000, 6),
  levelFrom(4, 25_000, 8),
  levelFrom(5, 50_000, 8),
];
