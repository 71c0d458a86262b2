/*
 * Builds the JSON of the campaign pages, the cart recommendations, the bestseller page and the
 * partner shop's home page. Each layout function looks up hand-picked item IDs in the catalog,
 * turns them into cards and passes all widgets in display order to createLayout. Names, prices and
 * images are copied at that moment, so a finished page doesn't follow later changes in the
 * catalog. Widgets that need no catalog are created once when the module loads and reused by each
 * call, so nothing may modify them; `bestSellers` is also part of another page.
 */
import {
  getBannerUrl,
  getCouponImageUrl,
  getRoundIconUrl,
  getShowroomUrl,
  getStepImageUrl,
  getTileUrl,
} from '../../../images/imageUrls';
import type { Catalog } from '../../catalog/catalog';
import {
  campaignLink,
  categoryLink,
  coupon,
  createGrid,
  createLayout,
  createWidget,
  fullWidthImage,
  heading,
  itemCards,
  itemLink,
  itemSlider,
  PAGE_MARGIN,
} from './widgets';

/** The trade-in campaign page, which the middle tab opens. */
export const tradeInLayout = (catalog: Catalog) =>
  createLayout(
    fullWidthImage(
      getBannerUrl('750x520', 'dawn', 'frenchDoor', 'champagne', '以旧换新季', '旧机免费拆 新机送到家'),
      260,
    ),
    createGrid('layout', {
      height: 120,
      structure: 'x',
      proportion: '1',
      children: [
        {
          proportion: '1:1:1',
          images: [
            { src: getStepImageUrl('camera', '一、估价', '拍照即知'), link: {} },
            { src: getStepImageUrl('recycle', '二、拆旧', '免费上门'), link: {} },
            { src: getStepImageUrl('truck', '三、送新', '当天装好'), link: {} },
          ],
        },
      ],
      box: { marginTop: 8, marginHorizontal: 8 },
    }),
    heading('冰箱 至高补贴2000元', categoryLink(101)),
    itemCards(catalog, 'fulll', 10101, 10102),
    heading('洗衣机 至高补贴1200元', categoryLink(111)),
    itemCards(catalog, 'half', 11101, 11102, 11104, 11301),
    heading('电视 换大不加价', categoryLink(131)),
    itemCards(catalog, 'full', 13101, 13102),
    heading('空调 夏天之前换好', categoryLink(121)),
    itemCards(catalog, 'third', 12101, 12102, 12103, 12104, 12105, 12201),
  );

/**
 * The discount steps in the text and the banner are plain words that no promotion data feeds, so
 * they must be edited here when the offer changes. In the slider, the third element of a pick is
 * an optional tag: 16401 gets the tag fields, while 16404 and 16403 have none. The showroom
 * picture at the end has an empty `coordinates` list and so no linked areas, unlike the same kind
 * of widget on the home page.
 */
export const newKitchenLayout = (catalog: Catalog) =>
  createLayout(
    fullWidthImage(
      getBannerUrl('750x460', 'forest', 'dishwasher', 'white', '新厨房计划', '一站配齐 满一万减一千'),
      230,
    ),
    createWidget(
      'text',
      {
        title:
          '好厨房不在大，在顺手。从烟灶到洗碗机，一次选齐，一天装好；整套下单，满3000减200，满5000减400，满10000减1000。',
        url: {},
      },
      {
        style: {
          title: { fontSize: 14, lineHeight: 24, color: '#5b6b66' },
          margin: { marginTop: 16, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN },
        },
      },
    ),
    heading('整套更划算', campaignLink('sets')),
    heading('烟灶 爆炒也不怕', categoryLink(161)),
    itemCards(catalog, 'fullr', 16101, 16102),
    itemCards(catalog, 'half', 16104, 16201),
    heading('洗碗 把晚上还给你', categoryLink(163)),
    itemCards(catalog, 'half', 16301, 16302, 16303, 16402),
    heading('蒸烤 周末在家开餐厅', categoryLink(164)),
    itemSlider(
      catalog,
      categoryLink(164),
      [16401, '55升蒸烤一体机', '爆款'],
      [16404, '台式蒸烤箱'],
      [16403, '变频微波炉'],
      [17104, '可视空气炸锅', '秒杀'],
    ),
    createWidget(
      'thermalZone',
      { src: getShowroomUrl('看看整套效果', '图中家电均在本页有售'), height: 360, coordinates: [] },
      { box: { marginTop: 24 } },
    ),
  );

/**
 * Both tiles have a proportion of 1 out of a `proportionBase` of 2, so they share the row equally;
 * a third tile would need a new base. The cards keep the order of their IDs, which is why 12403
 * can come before 12401. Nothing ties the link of a heading to the cards below it, so change both
 * when a section gets another topic.
 */
export const summerLayout = (catalog: Catalog) =>
  createLayout(
    fullWidthImage(
      getBannerUrl('750x460', 'ocean', 'floorConditioner', 'white', '清凉一夏', '新一级能效 夜里一度电'),
      230,
    ),
    createWidget(
      'multipleImage',
      {
        changeSwitch: false,
        proportionBase: 2,
        items: [
          {
            proportion: 1,
            src: getTileUrl('351x240', 'ocean', 'wallConditioner', 'white', '卧室', '大1匹起'),
            url: categoryLink(121),
          },
          {
            proportion: 1,
            src: getTileUrl('351x240', 'forest', 'floorConditioner', 'white', '客厅', '2匹 3匹'),
            url: categoryLink(122),
          },
        ],
      },
      {
        style: {
          padding: { paddingLeft: 8, paddingRight: 8, paddingTop: 8, paddingBottom: 0 },
          img: { height: 130 },
        },
      },
    ),
    heading('挂机 安静得忘了它', categoryLink(121)),
    itemCards(catalog, 'half', 12101, 12102, 12103, 12105),
    heading('柜机 一开门就凉', categoryLink(122)),
    itemCards(catalog, 'fulll', 12201, 12202),
    heading('好空气 好睡眠', categoryLink(124)),
    itemCards(catalog, 'third', 12403, 12402, 12401),
    heading('冰一下', categoryLink(102)),
    itemCards(catalog, 'half', 10201, 10302),
  );

/**
 * Written out as a record instead of with createWidget, because its settings are at the top level
 * and not in `content.data`. It also bypasses toStyleGroups, so `__styles` keeps plain numbers.
 * The range is fixed text that doesn't depend on the time at which the page is built, and the two
 * images belong to the open and the closed state.
 */
const memberNight = {
  component: 'second-floor',
  type: 'component',
  range: ['2026-01-01 00:00:00', '2036-01-01 00:00:00'],
  openImg: {
    src: getBannerUrl('750x400', 'night', 'giftBox', 'champagne', '会员之夜', '热销榜上的都来了'),
  },
  closeImg: { src: getBannerUrl('750x400', 'paper', 'giftBox', 'champagne', '会员之夜', '敬请期待') },
  link: { page: '/HotSell' },
  __styles: { marginTop: 24 },
};

/** A form that gives the user a coupon for entering a code (1) or a mobile number (2). */
const claimForm = (id: number, type: 1 | 2, background: string) =>
  createWidget(
    'coupon',
    { id, type, height: 120, background },
    { style: { input: { left: '32%', width: '56%', bottom: 12 } } },
  );

/** Offers guests coupons if they register. */
const newcomers = createWidget('gift', {
  src: getBannerUrl('702x702', 'festive', 'giftBox', 'champagne', '新人大礼包', '注册就送80元'),
  height: 350,
  url: { page: '/Register' },
});

/**
 * Another widget with its settings at the top level. Its `promotionId` is the same number as the
 * `id` of the lottery on the member day page, so check both places before changing either.
 */
const couponRain = {
  component: 'prizeRain',
  type: 'component',
  regBagTime: '2026-01-01 00:00:00',
  promotionId: 9301,
  img: { src: getRoundIconUrl('giftBox', 'red', 1) },
  imgSizes: ['64*64', '80*80', '96*96'],
};

/**
 * The grid has the structure "x", so its two children are rows, each with three images for the
 * proportion "1:1:1". The arguments of coupon() start with the discount: coupon(100, 2000, …) is
 * named "满2000减100". The sixth tile isn't a coupon to claim: it has the type "route" and a `path`
 * instead of a `couponId`. The two claim forms use the same component, but their positions give
 * them the distinct keys "coupon-4" and "coupon-5". A widget inserted above them shifts these keys
 * and all later ones.
 */
export const memberDayLayout = (catalog: Catalog) =>
  createLayout(
    fullWidthImage(
      getBannerUrl('750x460', 'festive', 'giftBox', 'red', '8号会员日', '每月一次 券后更低'),
      230,
    ),
    heading('先领券 再下单'),
    createGrid('multiCoupon', {
      height: 152,
      structure: 'x',
      proportion: '1:1',
      children: [
        {
          proportion: '1:1:1',
          images: [
            coupon(100, 2000, '全场券', '7001'),
            coupon(200, 3000, '冰箱券', '7002'),
            coupon(150, 1999, '洗护券', '7003'),
          ],
        },
        {
          proportion: '1:1:1',
          images: [
            coupon(500, 4000, '空调券', '7006'),
            coupon(300, 4000, '厨电券', '7007'),
            {
              type: 'route',
              name: '小家电 满299返50元',
              src: getCouponImageUrl(50, '满299返券', '小家电'),
              path: categoryLink(17),
            },
          ],
        },
      ],
      box: { marginHorizontal: 9 },
    }),
    heading('口令领券'),
    claimForm(9401, 1, getBannerUrl('750x240', 'dawn', 'giftBox', 'red', '口令：会员日快乐', '')),
    claimForm(9402, 2, getBannerUrl('750x240', 'ocean', 'giftBox', 'red', '手机号领券', '')),
    heading('会员抽奖'),
    createWidget('lottery', {
      id: 9301,
      src: getBannerUrl('750x520', 'festive', 'giftBox', 'champagne', '转出好运气', '每天都能抽'),
      backgroundColor: '#C8102E',
    }),
    heading('积分兑换'),
    itemCards(catalog, 'half', 90301, 90302),
    newcomers,
    couponRain,
    memberNight,
    heading('会员爱买'),
    itemSlider(
      catalog,
      { page: '/pages/goods/filter', query: 'q=小曜' },
      [17101, 'IH电饭煲', '满返'],
      [17102, '复古电热水壶'],
      [17103, '低音破壁机', '送券'],
      [17201, '高速电吹风'],
    ),
    heading('大件更划算'),
    itemCards(catalog, 'half', 10101, 11101, 13101, 15201),
  );

/** Recommendations below an empty cart. */
export const cartLayout = (catalog: Catalog) =>
  createLayout(heading('大家都在买'), itemCards(catalog, 'half', 10101, 11101, 12101, 17101, 17104, 16301));

/** Bestseller lists for some search terms. */
export const bestSellers = {
  component: 'hot-sell',
  type: 'component',
  tabs: ['冰箱', '洗衣机', '空调'].map((word) => ({ name: word, q: word })),
  tabActiveColor: 'D9161C',
  __styles: { marginTop: 12 },
};

/**
 * The banner links to a single item, 13101, through the third argument of fullWidthImage.
 * `bestSellers` adds only search terms to the page, no items. The cards below it are a fixed
 * choice and aren't sorted by sales, unlike those of picksLayout. Their type "fulll" gives them a
 * buy button, as does every type that starts with "full", but they keep the item's main image,
 * because only "full" itself switches to the wide one.
 */
export const hotSellLayout = (catalog: Catalog) =>
  createLayout(
    fullWidthImage(
      getBannerUrl('750x360', 'night', 'television', 'black', '热销榜', '大家用钱包投的票'),
      180,
      itemLink(13101),
    ),
    bestSellers,
    heading('大家也在买'),
    itemCards(catalog, 'fulll', 10101, 11101, 12101, 13101, 17101),
  );

/** The home page of a partner shop. */
export const partnerLayout = (catalog: Catalog) =>
  createLayout(
    createWidget(
      'swiper',
      {
        interval: 4000,
        items: [
          {
            src: getBannerUrl('702x320', 'paper', 'laundryTower', 'white', '到店有礼', '进店试用 送清洁礼包'),
            url: categoryLink(11),
          },
          {
            src: getBannerUrl('702x320', 'forest', 'crossDoor', 'silver', '街坊专享价', '送装一体 当日达'),
            url: categoryLink(10),
          },
        ],
      },
      {
        style: {
          margin: { marginTop: 12, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN },
          img: { height: 160, borderRadius: 12 },
        },
        dotActiveColor: '#ffffff',
      },
    ),
    createWidget(
      'navigationBar',
      {
        lateralSwitch: true,
        items: [
          { text: '以旧换新', src: getRoundIconUrl('crossDoor', 'silver', 0), url: campaignLink('renew') },
          { text: '会员礼', src: getRoundIconUrl('giftBox', 'red', 1), url: campaignLink('member-day') },
          { text: '整套厨房', src: getRoundIconUrl('stove', 'black', 2), url: campaignLink('new-kitchen') },
          {
            text: '清凉一夏',
            src: getRoundIconUrl('airPurifier', 'graphite', 5),
            url: campaignLink('summer'),
          },
        ],
      },
      { box: { marginTop: 12, marginHorizontal: PAGE_MARGIN, borderRadius: 12, overflow: 'hidden' } },
    ),
    heading('店主推荐'),
    itemCards(catalog, 'half', 10101, 11102, 12101, 13101, 15101, 16101),
  );
