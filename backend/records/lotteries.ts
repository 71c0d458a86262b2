/*
 * Builds the lottery that the mall starts with, its prizes, the order of the draws and some
 * earlier wins. The list of prizes ties them together: ids, turns and the names of the wins all go
 * by place in it, so moving a prize changes all three.
 */
import { type LotteryDrawResult, type Prize, type PrizeReceiver, ReceiveType } from 'app/records/lottery';
import { entryPicture } from '../pictures/address';
import { DAY } from './seeded';

type MallPrize = Prize & Omit<LotteryDrawResult, 'id'>;

/**
 * The wins created here have just a name, a prize name and a time; the other fields are optional
 * for that reason.
 */
export interface Win {
  personId?: number;
  userName: string;
  prizeName: string;
  createdAt: number;
  prize?: MallPrize;
  receiver?: PrizeReceiver;
}

export interface Lottery {
  id: number;
  prizes: MallPrize[];
  /** The prizes that the next draws bring, by their place; then it begins anew. */
  turns: number[];
  wins: Win[];
}

const toSend = { type: 0, receiveTypes: [ReceiveType.name, ReceiveType.mobile, ReceiveType.address] };

const prizes: Omit<MallPrize, 'id'>[] = [
  {
    name: '空气炸锅',
    image: entryPicture('airFryer', 'white', 1),
    receiveDesc: '奖品将在7天内寄出',
    ...toSend,
  },
  { type: -1 },
  {
    name: '100元优惠券',
    image: entryPicture('giftBox', 'red', 2),
    type: 1,
    receiveDesc: '已放入您的优惠券中心',
  },
  { name: '保温杯', image: entryPicture('cup', 'green', 3), receiveDesc: '奖品将在7天内寄出', ...toSend },
  { type: -1 },
  { name: '200积分', image: entryPicture('riceCooker', 'rose', 4), type: 1, receiveDesc: '积分已到账' },
  { name: '毛巾礼盒', image: entryPicture('towels', 'blue', 5), ...toSend },
  { type: -1 },
];

/**
 * Places 0 to 7 get the ids 930101 to 930108. The turns begin with place 3, the cup, then 1, which
 * has no name, then 2 and 0. The wins lie one to four days before now, newest first.
 */
export const createLotteries = (now: number): Lottery[] => [
  {
    id: 9301,
    prizes: prizes.map((prize, place) => ({ ...prize, id: 930101 + place })),
    turns: [3, 1, 2, 0],
    wins: ['林**', '周**', '陈**', '赵**'].map((userName, place) => ({
      userName,
      prizeName: prizes[[0, 2, 3, 5][place]].name ?? '',
      createdAt: now - (place + 1) * DAY,
    })),
  },
];
