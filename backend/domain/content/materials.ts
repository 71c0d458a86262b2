/*
 * Builds the demo list of shareable marketing materials from fixed texts and generated image URLs.
 * The hand-written and generated lists are built once, when the module loads; `createMaterials`
 * joins them and adds what depends on position and time: the ID and the update time. The order of
 * the joined lists therefore decides both, and an entry inserted in the middle shifts the IDs of
 * all later ones.
 */
import { type MaterialChannel, type MaterialDetail, MaterialType } from 'app/domain/material';
import type { DrawingName } from '../../images/appliances/index';
import { getBannerUrl, getFeatureImageUrl, getItemImageUrl, VIDEO_URL } from '../../images/imageUrls';
import { DAY } from '../seededRandom';

/**
 * Omits `read`, so a stored material holds no reading state.
 */
export interface StoredMaterial extends Omit<MaterialDetail, 'read'> {
  /** Which users can see it: partner shops ('0') or employees ('1'). */
  channels: MaterialChannel[];
}

/**
 * Many materials share these two arrays by reference, and `createMaterials` copies only the top
 * level, so changing one in place would change the channels of all of them.
 */
const PARTNER_SHOPS: MaterialChannel[] = ['0'];
const EVERYBODY: MaterialChannel[] = ['0', '1'];

/** One material for each special case. */
const testMaterials: Omit<StoredMaterial, 'id' | 'updatedAt'>[] = [
  {
    type: MaterialType.activity,
    title: '清凉季全屋家电焕新，朋友圈九宫格素材',
    subtitle: '四张海报加一段短片，早八点和晚八点各发一次，咨询最多。',
    listArrayMainImage: [
      getBannerUrl('800x800', 'ocean', 'wallConditioner', 'white', '清凉季', '一级能效 一晚一度电'),
      // Two images with the same file name, to test that saving both doesn't overwrite one of them.
      getItemImageUrl('drumWasher', 'white', 'room'),
      getItemImageUrl('crossDoor', 'graphite', 'room'),
      getFeatureImageUrl('airFryer', 'black', '下厨不冒油', '空气炸锅 4.5L'),
    ].map((value) => ({ value })),
    advertise:
      '<p>夏天来了，家里的空调该换了！<br>曜岑清凉季，全屋家电以旧换新，最高抵800元。<br>想了解哪一款，私信我～</p>',
    video: VIDEO_URL,
    shareFlag: 0,
    channels: EVERYBODY,
  },
  {
    type: MaterialType.activity,
    title: '会员日短片',
    subtitle: '只有一段短片',
    mainImage: getItemImageUrl('coffeeMaker', 'champagne', 'room'),
    advertise: '每月18日会员日，积分翻倍。',
    video: VIDEO_URL,
    shareFlag: 1,
    channels: EVERYBODY,
  },
  {
    type: MaterialType.activity,
    title:
      '以旧换新活动素材：冰箱、洗衣机、空调、热水器、油烟机全品类补贴说明，以及门店张贴和社群转发时要注意的几件事',
    listArrayMainImage: [
      { value: getBannerUrl('800x800', 'festive', 'crossDoor', 'white', '以旧换新', '补贴到手') },
    ],
    shareFlag: 1,
    channels: EVERYBODY,
  },
];

const activities = [
  '开学季',
  '年货节',
  '厨电节',
  '装修季',
  '双人晚餐',
  '梅雨除湿',
  '母亲节',
  '夜宵季',
  '新居入伙',
];

const goods: [name: string, drawing: DrawingName][] = [
  ['十字对开门冰箱', 'crossDoor'],
  ['滚筒洗衣机', 'drumWasher'],
  ['壁挂式空调', 'wallConditioner'],
  ['扫地机器人', 'robotCleaner'],
  ['空气净化器', 'airPurifier'],
  ['洗碗机', 'dishwasher'],
  ['热泵干衣机', 'dryer'],
  ['破壁机', 'blender'],
];
const photoTopics = [
  '实拍',
  '卖点',
  '尺寸',
  '对比',
  '好评',
  '开箱',
  '安装',
  '保养',
  '场景',
  '节能',
  '静音',
  '收纳',
  '礼盒',
];

/**
 * The room picture comes first, so even a count of 1 shows the item in use. There are four
 * pictures; a higher count still returns four.
 */
const getImages = (drawing: DrawingName, count: number) =>
  [
    getItemImageUrl(drawing, 'white', 'room'),
    getItemImageUrl(drawing, 'white'),
    getItemImageUrl(drawing, 'graphite'),
    getItemImageUrl(drawing, 'champagne', 'close'),
  ]
    .slice(0, count)
    .map((value) => ({ value }));

/**
 * The image count cycles through 1, 2, 3, 4, so that lists of different lengths occur. The ninth
 * activity (index 8) wraps around to the first item: 8 % 8 = 0.
 */
const activityMaterials = activities.map((name, index) => ({
  type: MaterialType.activity,
  title: `${name}主推海报`,
  subtitle: `${name}期间使用，文案可以直接复制。`,
  listArrayMainImage: getImages(goods[index % goods.length][1], 1 + (index % 4)),
  advertise: `${name}，好家电陪你一起过。<br>现在下单，送货安装一次到位。`,
  shareFlag: 0,
  channels: EVERYBODY,
}));

/**
 * The topic is the outer loop, so neighbouring materials show different items: 13 topics × 8 items
 * = 104 materials, starting with the first topic for all eight.
 */
const itemMaterials = photoTopics.flatMap((look) =>
  goods.map(([name, drawing]) => ({
    type: MaterialType.product,
    title: `${name}${look}图`,
    subtitle: `${name}的${look}图片，适合发朋友圈和社群。`,
    listArrayMainImage: getImages(drawing, 3),
    advertise: `${name}，用过都说好。<br>${look}看这里，喜欢就联系我。`,
    shareFlag: 0,
    channels: EVERYBODY,
  })),
);

const shopMaterials = ['门店开业物料', '社群运营周计划'].map((title) => ({
  type: MaterialType.operation,
  title,
  subtitle: '门店照着做就行。',
  listArrayMainImage: getImages('giftBox', 2),
  advertise: `${title}：提前三天准备，当天早上检查一遍。`,
  shareFlag: 0,
  channels: PARTNER_SHOPS,
}));

/** Images and texts from headquarters that sellers can share, newest first. */
export function createMaterials(now: number): StoredMaterial[] {
  // Each position is one day older than the one before, which keeps the list sorted by time. Index
  // 0 gets ID 5001 and `now`; the first activity, at index 3, gets 5004 and is three days old.
  return [...testMaterials, ...activityMaterials, ...itemMaterials, ...shopMaterials].map(
    (material, index) => ({
      ...material,
      id: 5001 + index,
      updatedAt: now - index * DAY,
    }),
  );
}
