/*
 * Creates the same set of messages for each person with a real name, by combining seven varied
 * messages with 24 weekly newsletters. Ages are written in hours and become send times relative to
 * `now`, so the messages look equally recent whenever the data is created. The result is ordered
 * by person and then by position in these lists, not by time.
 */
import type { Message, MessageType } from 'app/domain/message';
import { getBannerUrl, getItemIconUrl } from '../../images/imageUrls';
import { createPeople } from '../accounts/people';
import { DAY, HOUR } from '../seededRandom';

/**
 * `id` is `personId * 100 + index`, so it stays unique only while a person has at most 100
 * messages. With the present 31, person 12 gets 1200 to 1230.
 */
export interface StoredMessage extends Required<Pick<Message, 'id' | 'name' | 'content' | 'sendTime'>> {
  personId: number;
  typeId: number;
  image?: string;
  url?: string;
  read: boolean;
}

export const messageTypes: Pick<MessageType, 'typeId' | 'typeName' | 'level' | 'imageUrl'>[] = [
  { typeId: 1, typeName: '交易提醒', level: 1 },
  { typeId: 2, typeName: '活动通知', level: 1 },
  { typeId: 3, typeName: '物流消息', level: 1 },
  { typeId: 4, typeName: '互动提醒', level: 1 },
  { typeId: 5, typeName: '系统通知', level: 1 },
  { typeId: 6, typeName: '促销信息', level: 0 },
  { typeId: 7, typeName: '新品速递', level: 0, imageUrl: getItemIconUrl('crossDoor') },
];

/**
 * `typeId` should be one from `messageTypes`; the compiler accepts any number here.
 */
type SeedMessage = [
  typeId: number,
  hoursAgo: number,
  name: string,
  content: string,
  more?: { image?: string; url?: string },
];

/** The start times of the flash sales, every two hours, as URL parameters. */
const saleTimes = Array.from({ length: 12 }, (_, index) => `times[${index}]=${2 * index}`).join('&');

/**
 * The age also decides whether a message starts as read: only those older than two days do. The
 * one from 50 hours ago is read, while the one from 30 hours ago is unread.
 */
const seedMessages: SeedMessage[] = [
  [1, 3, '您的购物车有商品降价', '您加购的商品正在降价，库存有限，先到先得。', { url: '/ItemCart' }],
  [1, 50, '优惠券即将过期', '您有优惠券将在3天后过期，快去使用吧。', { url: '/pages/promotion/my-coupon' }],
  [2, 8, '会员日开启', '会员日全场满减，叠加店铺优惠券更划算。', { url: `/seckilling?${saleTimes}` }],
  [3, 30, '送装服务升级', '大家电送装一体，一次上门全部搞定。'],
  [5, 100, '隐私政策更新', '我们更新了隐私政策，请您查阅。', { url: '/LegalPrivacy' }],
  [
    6,
    5,
    '冰箱以旧换新',
    '旧冰箱免费拆旧，换新最高补贴800元，全国多城市同步开启，具体以页面说明为准。',
    {
      image: getBannerUrl('750x460', 'ocean', 'crossDoor', 'white', '以旧换新', '最高补贴800元'),
      url: '/items/10102',
    },
  ],
  [7, 26, '新品上市', '新一代保鲜冰箱上市，首发享三年延保。', { url: '/items/10101' }],
];

/** Weekly newsletters. They fill several pages, to test how the list loads more. */
const bulletins: SeedMessage[] = Array.from({ length: 24 }, (_, week) => [
  2,
  24 * 7 * (week + 1),
  `第${24 - week}期会员周报`,
  '本周热卖、新品和会员福利，一次看全。',
]);

/** Creates messages for every person with a real name. Newly registered users have none. */
export const createMessages = (now: number): StoredMessage[] =>
  createPeople(now)
    .filter(({ realName }) => realName)
    .flatMap(({ id: personId }) =>
      [...seedMessages, ...bulletins].map(([typeId, hoursAgo, name, content, more], index) => ({
        id: personId * 100 + index,
        personId,
        typeId,
        name,
        content,
        ...more,
        sendTime: now - hoursAgo * HOUR,
        read: hoursAgo * HOUR > 2 * DAY,
      })),
    );
