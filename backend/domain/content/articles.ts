/*
 * Creates the articles of the shop, from help and news to announcements and notices, together with
 * the menus that group them. Questions, news and announcements are written as short lists, which
 * `createArticles` joins into rows of menu, name and content and then completes with IDs, dates
 * and images. The position of a row determines its dates and, for most articles, its ID, so the
 * order of the lists matters. Headlines and lessons are matched by name instead, so that links to
 * their fixed IDs keep working.
 */
import type { Article, ArticleMenu } from 'app/domain/article';
import { getFeatureImageUrl, getItemImageUrl, getTopicIconUrl } from '../../images/imageUrls';
import { DAY, seededNumber } from '../seededRandom';

/** The parent menu of the notices from headquarters. */
const NOTICE_MENU_ID = 135;

/** The menus of all articles: help, announcements and news, for users and for partner shops. */
export const articleMenus: (ArticleMenu['menu'] & { id: number; parent?: number })[] = [
  { id: 4, name: '帮助中心', iconName: getTopicIconUrl('headset') },
  { id: 41, parent: 4, name: '购物指南' },
  { id: 42, parent: 4, name: '支付与发票' },
  { id: 43, parent: 4, name: '配送安装' },
  { id: 44, parent: 4, name: '退换货' },
  { id: 45, parent: 4, name: '会员权益' },
  { id: 46, parent: 4, name: '账号安全' },
  { id: 6, name: '活动公告', iconName: getTopicIconUrl('megaphone') },
  { id: 7, name: '家电资讯', iconName: getTopicIconUrl('article') },
  { id: 8, name: '使用保养', iconName: getTopicIconUrl('notebook') },
  { id: 114, name: '店铺帮助', iconName: getTopicIconUrl('storefront') },
  { id: 1141, parent: 114, name: '到店自提' },
  { id: 116, name: '店铺公告', iconName: getTopicIconUrl('clipboard-text') },
  { id: 1351, parent: NOTICE_MENU_ID, name: '经营通知' },
  { id: 1352, parent: NOTICE_MENU_ID, name: '活动政策' },
  { id: 1353, parent: NOTICE_MENU_ID, name: '培训通知' },
  { id: 1354, parent: NOTICE_MENU_ID, name: '服务规范' },
  { id: 1355, parent: NOTICE_MENU_ID, name: '物流调整' },
];

/** Whether the article is a notice from headquarters, which only owners of partner shops can read. */
export const isSellerNotice = ({ menuId }: StoredArticle) =>
  articleMenus.some(({ id, parent }) => id === menuId && parent === NOTICE_MENU_ID);

/**
 * The text is not escaped, because answers contain links and news contain an image.
 */
const toHtml = (...paragraphs: string[]) => paragraphs.map((text) => `<p>${text}</p>`).join('<p><br></p>');

/**
 * The keys are menu IDs. An empty list, as for 46, keeps the menu but creates no article.
 */
const questions: Record<number, [question: string, ...answer: string[]][]> = {
  41: [
    ['如何下单购买？', '打开商品，选择规格后点“立即购买”，核对地址和优惠后提交订单。'],
    ['优惠券怎么用？', '提交订单时系统会自动选好最优惠的券，您也可以自己更换。'],
    ['如何参加预售？', '预售商品先付定金，到尾款时间后在订单中支付尾款，定金可抵更多金额。'],
  ],
  42: [
    ['支持哪些付款方式？', '支持支付宝、微信、银联和银行卡快捷支付。'],
    ['怎样开具发票？', '提交订单时选择发票抬头，收货后电子发票会出现在订单详情里。'],
  ],
  43: [
    ['多久能送到？', '现货商品一般次日送达，偏远地区3到5天。'],
    ['安装要另外付费吗？', '标准安装免费；加长管线、打孔等材料按安装价目收取。'],
  ],
  44: [
    [
      '如何申请退货？',
      '签收后7天内，在订单详情点“申请售后”，按提示选择原因并上传照片。',
      '客服会在1个工作日内处理，也可以 <a href="/OrderList">查看我的订单</a>。',
    ],
    ['退款多久到账？', '商品验收后1到3个工作日原路退回。'],
  ],
  45: [['会员如何升级？', '确认收货后获得成长值，达到等级所需即自动升级。']],
  46: [],
  1141: [['到店自提要带什么？', '请出示订单里的提货信息和本人手机号。']],
};

/** The news on the home page. */
export const headlines = [
  { id: 9101, name: '旧家电别扔，上门拆机还能抵现金' },
  { id: 9102, name: '梅雨季怎么选洗烘一体？看这三点' },
  { id: 9103, name: '新一级能效空调，一晚只用一度电' },
];

/** Lessons for people who sell with the app. The setting 'ec.activity.rule' contains their IDs. */
const lessons = [
  { id: 301, name: '三步开好你的微店' },
  { id: 302, name: '朋友圈怎么发，顾客才会点开' },
  { id: 303, name: '顾客问价之后，该怎么跟进' },
];
/**
 * No entry in `articleMenus` has this ID, so lessons get a menu without a name.
 */
const LESSON_MENU_ID = 9;

/**
 * Integer keys are iterated in ascending order, whatever the order here, so the articles of menu 8
 * come before the lessons of menu 9.
 */
const news: Record<number, string[]> = {
  7: [
    ...headlines.map(({ name }) => name),
    '一级能效冰箱怎么选',
    '洗烘一体机和热泵干衣机有什么区别',
    '厨房通风不好，选哪种油烟机',
  ],
  [LESSON_MENU_ID]: lessons.map(({ name }) => name),
  8: ['空调滤网多久洗一次', '冰箱结霜怎么办', '洗衣机筒自洁的正确做法'],
};

const CAMPAIGN_NAMES = ['会员日', '以旧换新', '厨电节', '清凉季', '开学季', '年货节'];

function createAnnouncements(): [menuId: number, name: string][] {
  // Issue numbers count down because later rows get older dates. Index 0 is issue 28 with `会员日`,
  // and index 27 is issue 1 with `清凉季`, since 27 % 6 = 3.
  const campaignRules = Array.from({ length: 28 }, (_, index): [number, string] => [
    6,
    `关于第${28 - index}期“${CAMPAIGN_NAMES[index % CAMPAIGN_NAMES.length]}”活动规则的公告`,
  ]);
  return [
    ...campaignRules,
    [116, '门店春节营业时间调整'],
    [116, '新店开业满减活动'],
    [1351, '关于规范门店送装服务的通知'],
    [1351, '本月佣金结算时间说明'],
    ...Array.from({ length: 24 }, (_, index): [number, string] => [1351, `第${24 - index}期门店经营简报`]),
    [1352, '清凉季门店活动政策'],
    [1353, '新品上市培训安排'],
    [1354, '送装人员着装要求'],
  ];
}

/** Selects an article's image: the drawing whose word is part of the title. */
const drawings = [
  ['冰箱', 'crossDoor'],
  ['洗', 'drumWasher'],
  ['油烟机', 'canopyHood'],
  ['空调', 'wallConditioner'],
] as const;
/**
 * The first matching word in the table wins, so the order of `drawings` decides for a title with
 * two of the words. A title with none gets the air purifier.
 */
const getArticleDrawing = (name: string) =>
  drawings.find(([word]) => name.includes(word))?.[1] ?? 'airPurifier';

export interface StoredArticle extends Article {
  menuId: number;
}

export function createArticles(now: number): StoredArticle[] {
  // New rows belong at the end if existing IDs and dates are to stay: an insertion shifts the
  // index of the rows behind it.
  const written: [menuId: number, name: string, content: string][] = [
    ...Object.entries(questions).flatMap(([menuId, list]) =>
      list.map(([name, ...paragraphs]): [number, string, string] => [
        Number(menuId),
        name,
        toHtml(...paragraphs),
      ]),
    ),
    ...Object.entries(news).flatMap(([menuId, names]) =>
      names.map((name): [number, string, string] => [
        Number(menuId),
        name,
        toHtml(
          '选购和使用家电，了解一点原理就能省下不少麻烦。',
          `<img src="${getFeatureImageUrl('crossDoor', 'white', name, '看懂参数，买得放心')}" alt="看懂参数，买得放心">`,
          '看中的商品可以直接 <a href="/items/10102">打开商品页</a> 查看参数和评价。',
        ),
      ]),
    ),
    ...createAnnouncements().map(([menuId, name]): [number, string, string] => [
      menuId,
      name,
      toHtml(`${name}。活动时间、参与商品和优惠以活动页面显示为准。`, '如有疑问请联系在线客服。'),
    ]),
  ];
  // The questions fill indexes 0 to 10, so the first article gets ID 901 and the first campaign
  // announcement, at index 23, gets 924. The headlines at 11 to 13 keep 9101 to 9103, which
  // requires their names to match exactly. Index 0 was created two days before `now` and updated
  // one day before it, and each further row is a day older.
  return written.map(([menuId, name, content], index) => ({
    id: [...headlines, ...lessons].find((existing) => existing.name === name)?.id ?? 901 + index,
    menuId,
    name,
    content,
    articleDesc: name,
    mainImage: getItemImageUrl(getArticleDrawing(name), 'white', 'room'),
    createdAt: now - (index + 2) * DAY,
    updatedAt: now - (index + 1) * DAY,
    readTime: index === 0 ? 1_200_000 : seededNumber(name, 20, 90_000),
    quorvelMenu: { id: menuId, name: articleMenus.find(({ id }) => id === menuId)?.name },
    canShare: menuId === 7 || menuId === 8,
  }));
}
