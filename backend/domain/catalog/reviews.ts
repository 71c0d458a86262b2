import type * as App from 'app/domain/review';
import { getAvatarUrl, getItemImageUrl } from '../../images/imageUrls';
import { DAY, HOUR, seededChoice, seededNumber } from '../seededRandom';
import { type Catalog, findGoods, type Goods } from './catalog';
import { TEST_ITEMS } from './testItems';

export type Comment = Required<Omit<App.Comment, 'shopName' | 'commentTags' | 'canAddComment'>> & {
  shopName?: string;
};

export interface Review {
  comment: Comment;
  replies: Comment[];
  tagIds: number[];
  /** The order line that the review is about. Missing in seed data, which has no orders for them. */
  lineId?: number;
}

interface ReviewState {
  catalog: Catalog;
  reviews: Map<number, Review[]>;
  startedAt: number;
}

export const REVIEW_TAGS = [
  { id: 1, name: '安静', positive: true },
  { id: 2, name: '外观漂亮', positive: true },
  { id: 3, name: '送货快', positive: true },
  { id: 4, name: '安装师傅专业', positive: true },
  { id: 5, name: '省电', positive: true },
  { id: 6, name: '性价比高', positive: true },
  { id: 7, name: '操作简单', positive: true },
  { id: 8, name: '包装有磨损', positive: false },
  { id: 9, name: '配送慢', positive: false },
  { id: 10, name: '声音略大', positive: false },
];

const TEXTS: [text: string, tagIds: number[]][] = [
  ['用了一周才来评价。声音很小，晚上放在客厅完全听不到，做工也比想象中扎实，边角都收得很好。', [1, 2]],
  ['师傅提前打了电话，送货上楼还帮忙把旧机器搬走了，安装完把包装都带下去，服务没得说。', [3, 4]],
  ['颜值真的高，跟家里的装修很搭，来串门的朋友都问是什么牌子。', [2]],
  ['给爸妈买的，老人家一学就会，按键少、字也大。他们说比原来那台省电多了。', [5, 7]],
  ['对比了三家才下单，同样配置这个价格确实划算，赶上活动还送了礼品。', [6]],
  ['昨天下单今天就到了！\n外箱有一点磨损，里面完好，客服第一时间就回复了处理办法，给个好评。', [3, 8]],
  ['第二次买这个牌子，上一台用了九年没修过，希望这台也能这么争气。', [6]],
  ['整体满意，启动的时候有一点声音，稳定以后就好了。能耗比标称的还低一点。', [5, 10]],
  ['颜色和图片一致，没有色差。说明书写得清楚，自己十分钟就装好了。', [2, 7]],
  ['等了五天才送到，赶上大促可以理解。东西没问题，用着挺好。', [9]],
  ['很好。', []],
  [
    '做了功课的：一级能效、双变频、保修年限都对得上。安装师傅戴着鞋套，走的时候还擦了地，细节加分。唯一的小建议是电源线可以再长二十厘米，我家插座位置有点远，另外买了一条延长线。总的来说这个价位没有对手，推荐给还在犹豫的朋友。',
    [4, 5, 6],
  ],
];

const FOLLOW_UPS: [days: number, text: string][] = [
  [31, '用了一个月来追评，依旧安静，电费也没涨多少。'],
  [92, '三个月了，没有任何问题，家里人都说买对了。'],
];
const SHOP_REPLIES = [
  '感谢您的认可！有任何使用问题，随时联系我们，祝您生活愉快。',
  '抱歉给您带来不便，您的反馈我们已转给物流部门改进。',
];
/** How many days after a review the shop replied to it. */
const REPLIED_AFTER_DAYS = 2;
const NAMES = ['林晓', '陈先生', 'zhang88', '小鱼儿', '王姐', '阿布', '青岛老李', 'M', '晴天', '木木三'];

function createReview({ item, skus, listing }: Goods, index: number, now: number): Review {
  const seed = `review ${item.id} ${index}`;
  const id = item.id * 100 + index;
  const [context, tagIds] = seededChoice(seed, TEXTS);
  const createdAt = now - (index * 4 + REPLIED_AFTER_DAYS) * DAY - seededNumber(seed, 1, 40) * HOUR;
  const score = tagIds.some((tag) => tag > 7) ? 4 : 5;
  const photos = seededNumber(`photos ${seed}`, 0, 5) > 2 ? seededNumber(seed, 1, 3) : 0;
  const sku = seededChoice(seed, skus);

  const comment: Comment = {
    id,
    parentId: -1,
    belongUserType: 1,
    createdAt,
    userName: seededChoice(`name ${seed}`, NAMES),
    userAvatar: seededNumber(`avatar ${seed}`, 0, 3) ? getAvatarUrl(seededNumber(seed, 1, 40)) : '',
    describe: score,
    express: tagIds.includes(9) ? 3 : 5,
    service: 5,
    context,
    images: (['room', 'close', 'studio'] as const)
      .slice(0, photos)
      .map((view) => ({ url: getItemImageUrl(listing.drawing, seededChoice(seed, listing.finishes), view) })),
    skuAttrs: sku.attrs,
    extra: { anonymous: String(seededNumber(`anonymous ${seed}`, 0, 2) === 0) },
  };

  const reply = (number: number, belongUserType: number, text: string, days: number): Comment => ({
    ...comment,
    id: id * 10 + number,
    parentId: id,
    belongUserType,
    createdAt: createdAt + days * DAY,
    context: text,
    images: [],
    extra: { ...comment.extra, days },
    ...(belongUserType === 2 && { userName: item.shopName, shopName: item.shopName }),
  });

  const followUp =
    seededNumber(`more ${seed}`, 0, 4) === 0 && FOLLOW_UPS.findLast(([days]) => createdAt + days * DAY < now);

  return {
    comment,
    tagIds,
    replies: [
      ...(followUp ? [reply(1, 1, followUp[1], followUp[0])] : []),
      ...(seededNumber(`answer ${seed}`, 0, 2) === 0
        ? [reply(2, 2, SHOP_REPLIES[score === 5 ? 0 : 1], REPLIED_AFTER_DAYS)]
        : []),
    ],
  };
}

/** The reviews of an item, newest first. The seed data are created at the first call. */
export function getItemReviews({ catalog, reviews, startedAt }: ReviewState, itemId: number): Review[] {
  const existing = reviews.get(itemId);
  if (existing) return existing;
  const count = itemId === TEST_ITEMS.withoutReviews ? 0 : seededNumber(`reviews ${itemId}`, 6, 48);
  const goods = findGoods(catalog, itemId);
  const written = Array.from({ length: count }, (_, index) => createReview(goods, index, startedAt));
  reviews.set(itemId, written);
  return written;
}

export const hasFollowUp = ({ replies }: Review) =>
  replies.some(({ belongUserType }) => belongUserType === 1);
