/*
 * Assembles the home page from widgets that are mostly fixed. Those that don't need the catalog
 * are created once when the module loads and are shared by all calls of homeLayout, which adds the
 * headings and the item slider and sets the order. The helpers `shortcut` and `area` are constants
 * that are called during loading, so they have to stay above the widgets that use them.
 */
import type { DesignLink } from 'cms/records';
import type { DrawingName } from '../../../images/appliances/index';
import { getBannerUrl, getLabeledIconUrl, getShowroomUrl, getTileUrl } from '../../../images/imageUrls';
import type { Finish } from '../../../images/paint';
import { SHOWROOM_AREAS } from '../../../images/showroom';
import type { Catalog } from '../../catalog/catalog';
import { headlines } from '../articles';
import { PAGE_IDS } from './pageIds';
import {
  campaignLink,
  categoryLink,
  coupon,
  createGrid,
  createLayout,
  createWidget,
  heading,
  itemLink,
  itemSlider,
  PAGE_MARGIN,
} from './widgets';

/**
 * Images are drawn at twice their display size: 702x320 is shown with a height of 160, and the
 * width of 351 is what two margins of 12 leave of a 375 wide page. `style` is converted to text
 * such as "12px", while `box` is stored with plain numbers.
 */
const carousel = createWidget(
  'swiper',
  {
    interval: 4000,
    items: [
      {
        src: getBannerUrl('702x320', 'dawn', 'frenchDoor', 'champagne', '以旧换新季', '至高补贴2000元'),
        url: campaignLink('renew'),
      },
      {
        src: getBannerUrl('702x320', 'forest', 'dishwasher', 'white', '新厨房计划', '从一台洗碗机开始'),
        url: campaignLink('new-kitchen'),
      },
      {
        src: getBannerUrl('702x320', 'ocean', 'wallConditioner', 'white', '清凉一夏', '一级能效 空调直降'),
        url: campaignLink('summer'),
      },
      {
        src: getBannerUrl('702x320', 'festive', 'giftBox', 'red', '8号会员日', '领券满2000减100'),
        url: campaignLink('member-day'),
      },
    ],
  },
  {
    style: {
      margin: { marginTop: 8, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN },
      img: { height: 160, borderRadius: 12 },
    },
    dotActiveColor: '#ffffff',
    box: { paddingBottom: 4, backgroundColor: '#ffffff' },
  },
);

/**
 * The name is passed to the image as well as stored, so the label in the icon and the name of the
 * link can't differ.
 */
const shortcut = (name: string, drawing: DrawingName, finish: Finish, tint: number, link: DesignLink) => ({
  name,
  src: getLabeledIconUrl(drawing, finish, tint, name),
  link,
});

/**
 * Two rows of five. Each proportion has one part per image, so adding a shortcut means extending
 * it too.
 */
const shortcuts = createGrid('layout', {
  height: 172,
  structure: 'x',
  proportion: '1:1',
  children: [
    {
      proportion: '1:1:1:1:1',
      images: [
        shortcut('冰箱', 'crossDoor', 'silver', 0, categoryLink(10)),
        shortcut('洗护', 'drumWasher', 'white', 1, categoryLink(11)),
        shortcut('空调', 'floorConditioner', 'white', 2, categoryLink(12)),
        shortcut('影音', 'television', 'black', 3, categoryLink(13)),
        shortcut('厨电', 'dishwasher', 'graphite', 4, categoryLink(16)),
      ],
    },
    {
      proportion: '1:1:1:1:1',
      images: [
        shortcut('热水净水', 'gasHeater', 'white', 5, categoryLink(15)),
        shortcut('清洁', 'stickVacuum', 'green', 7, categoryLink(14)),
        shortcut('生活小电', 'coffeeMaker', 'red', 6, categoryLink(17)),
        shortcut('领券', 'giftBox', 'red', 1, campaignLink('member-day')),
        shortcut('热销榜', 'riceCooker', 'rose', 2, { page: '/HotSell' }),
      ],
    },
  ],
  box: { paddingTop: 8, paddingHorizontal: 12, backgroundColor: '#ffffff' },
});

const news = createWidget(
  'noticeCard',
  {
    title: '曜岑头条',
    interval: 3500,
    url: campaignLink('reading'),
    items: headlines,
  },
  { style: { title: { fontSize: 14, fontWeight: '700', color: '#00A6AA' }, message: { fontSize: 13 } } },
);

/**
 * These coupons repeat amounts and IDs from the member day page, so a changed offer must be
 * updated in both places.
 */
const coupons = createGrid('multiCoupon', {
  height: 74,
  structure: 'x',
  proportion: '1',
  children: [
    {
      proportion: '1:1:1',
      images: [
        coupon(100, 2000, '全场券', '7001'),
        coupon(200, 3000, '冰箱券', '7002'),
        coupon(300, 4000, '厨电券', '7007'),
      ],
    },
  ],
  box: { marginTop: 12, marginHorizontal: 9 },
});

/**
 * Lists the even hours: the indexes 0 to 11 give 0, 2, 4 and so on up to 22.
 */
const flashSale = createWidget(
  'seckill',
  { times: Array.from({ length: 12 }, (_, index) => ({ hour: 2 * index })) },
  { box: { marginTop: 12, marginHorizontal: PAGE_MARGIN, borderRadius: 12, overflow: 'hidden' } },
);

/**
 * With the structure "y", the children are columns: one tile of 359x424 on the left and two of
 * 359x212 on the right. Both columns add up to 424, twice the widget's height of 212.
 */
const campaigns = createGrid('layout', {
  height: 212,
  structure: 'y',
  proportion: '1:1',
  children: [
    {
      proportion: '1',
      images: [
        {
          name: '新厨房',
          src: getTileUrl('359x424', 'forest', 'dishwasher', 'white', '新厨房', '一站配齐 立减1000'),
          link: campaignLink('new-kitchen'),
        },
      ],
    },
    {
      proportion: '1:1',
      images: [
        {
          name: '清凉一夏',
          src: getTileUrl('359x212', 'ocean', 'wallConditioner', 'white', '清凉一夏', '空调直降'),
          link: campaignLink('summer'),
        },
        {
          name: '以旧换新',
          src: getTileUrl('359x212', 'dawn', 'drumWasher', 'silver', '以旧换新', '上门拆旧'),
          link: campaignLink('renew'),
        },
      ],
    },
  ],
  box: { marginTop: 8, marginHorizontal: 8 },
});

const area = (id: number, index: keyof typeof SHOWROOM_AREAS, itemId: number) => {
  // The areas are measured in the double-size picture, so all four lengths are halved for display:
  // [100, 200, 60, 80] would become x 50, y 100, width 30 and height 40. The order in
  // SHOWROOM_AREAS has to be the same as in this destructuring.
  const [x, y, width, height] = SHOWROOM_AREAS[index].map((length) => length / 2);
  return { id, x, y, width, height, url: itemLink(itemId) };
};

const kitchen = createWidget(
  'thermalZone',
  {
    src: getShowroomUrl('把厨房搬回家', '点一点图中家电看看'),
    height: 360,
    coordinates: [
      area(1, 'fridge', 10101),
      area(2, 'hood', 16102),
      area(3, 'stove', 16201),
      area(4, 'dishwasher', 16301),
      area(5, 'oven', 16401),
    ],
  },
  { box: { marginTop: 24 } },
);

/**
 * The tabs refer to other pages by ID, and those pages have no path. Each ID used here therefore
 * needs a page in createCmsPages.
 */
const departments = createWidget(
  'tabs',
  {
    floatTop: true,
    items: [
      { name: '为你推荐', id: PAGE_IDS.picks },
      { name: '冰箱', id: PAGE_IDS.cooling },
      { name: '洗护', id: PAGE_IDS.laundry },
      { name: '空调', id: PAGE_IDS.air },
      { name: '厨电', id: PAGE_IDS.kitchen },
      { name: '小家电', id: PAGE_IDS.small },
    ],
  },
  { box: { marginTop: 24 }, hasUnderline: true },
);

/**
 * The titles in the slider replace neither the item's name nor its ID; they are stored beside
 * them. Picks without a third element get no tag.
 */
export const homeLayout = (catalog: Catalog) =>
  createLayout(
    carousel,
    shortcuts,
    news,
    coupons,
    flashSale,
    campaigns,
    heading('新品首发'),
    itemSlider(
      catalog,
      { page: '/pages/goods/filter', query: 'q=曜岑' },
      [13101, '65英寸高刷电视', '新品'],
      [10104, '超薄平嵌冰箱', '新品'],
      [11102, '洗烘一体机'],
      [14101, '扫拖机器人'],
      [17105, '意式咖啡机', '人气'],
      [12202, '新风柜机'],
    ),
    kitchen,
    departments,
  );
