import { type LotteryDrawResult, type Prize, type PrizeReceiver, ReceiveType } from 'app/domain/lottery';
import { getRoundIconUrl } from '../../images/imageUrls';
import { DAY } from '../seededRandom';

type StoredPrize = Prize & Omit<LotteryDrawResult, 'id'>;

export interface LotteryWin {
  personId?: number;
  userName: string;
  prizeName: string;
  createdAt: number;
  prize?: StoredPrize;
  receiver?: PrizeReceiver;
}

export interface Lottery {
  id: number;
  prizes: StoredPrize[];
  /** The indexes of the prizes that the next draws win, so that tests can predict them. The sequence repeats. */
  drawSequence: number[];
  wins: LotteryWin[];
}

const shippedPrize = { type: 0, receiveTypes: [ReceiveType.name, ReceiveType.mobile, ReceiveType.address] };

const prizes: Omit<StoredPrize, 'id'>[] = [
  {
    name: '空气炸锅',
    image: getRoundIconUrl('airFryer', 'white', 1),
    receiveDesc: '奖品将在7天内寄出',
    ...shippedPrize,
  },
  { type: -1 },
  {
    name: '100元优惠券',
    image: getRoundIconUrl('giftBox', 'red', 2),
    type: 1,
    receiveDesc: '已放入您的优惠券中心',
  },
  {
    name: '保温杯',
    image: getRoundIconUrl('cup', 'green', 3),
    receiveDesc: '奖品将在7天内寄出',
    ...shippedPrize,
  },
  { type: -1 },
  { name: '200积分', image: getRoundIconUrl('riceCooker', 'rose', 4), type: 1, receiveDesc: '积分已到账' },
  { name: '毛巾礼盒', image: getRoundIconUrl('towels', 'blue', 5), ...shippedPrize },
  { type: -1 },
];

export const createLotteries = (now: number): Lottery[] => [
  {
    id: 9301,
    prizes: prizes.map((prize, index) => ({ ...prize, id: 930101 + index })),
    drawSequence: [3, 1, 2, 0],
    wins: ['林**', '周**', '陈**', '赵**'].map((userName, index) => ({
      userName,
      prizeName: prizes[[0, 2, 3, 5][index]].name ?? '',
      createdAt: now - (index + 1) * DAY,
    })),
  },
];
