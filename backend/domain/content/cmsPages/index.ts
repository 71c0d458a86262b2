/*
 * Builds the complete list of CMS pages by calling the layout functions with one catalog and one
 * point in time. Each `data` is already a JSON string, and so is each `ext`. The pages are
 * snapshots: prices, or the choice of bestsellers, change only when the list is built again. `now`
 * matters just for the magazine, the bundles and the academy. IDs come from PAGE_IDS, which the
 * tabs of the home page use as well, so a page and the tab that shows it stay connected even if a
 * number changes.
 */
import type { DesignPageRecord } from 'cms/records';
import { getBannerUrl } from '../../../images/imageUrls';
import type { Catalog } from '../../catalog/catalog';
import { createCombinations } from '../../promotions/offers';
import { academyLayout, articlesLayout } from './articles';
import {
  cartLayout,
  hotSellLayout,
  memberDayLayout,
  newKitchenLayout,
  partnerLayout,
  summerLayout,
  tradeInLayout,
} from './campaigns';
import { categoryLayout } from './category';
import { combinationsLayout } from './combinations';
import { departmentLayout, picksLayout } from './departments';
import { homeLayout } from './home';
import { PAGE_IDS } from './pageIds';
import { pointMallLayout } from './pointMall';
import { campaignLink, createLayout, fullWidthImage } from './widgets';

/** A campaign page. Screens request it by `path`; pages that are only shown in tabs have none. */
export interface CmsPage extends DesignPageRecord {
  /**
   * Code that looks up pages by path has to expect undefined here, as for the recommendations and
   * the department pages, which the home page's tabs refer to by `id`.
   */
  path?: string;
}

/**
 * Returns the JSON for a page's `ext`. The title is used twice, as a field and as text in the
 * square share image, so a long title also has to fit into the picture. Pages that shouldn't be
 * shared store `isNoShare` instead of calling this.
 */
const toShareSettings = (
  shareTitle: string,
  shareSubTitle: string,
  theme: Parameters<typeof getBannerUrl>[1],
) =>
  JSON.stringify({
    shareTitle,
    shareSubTitle,
    shareImg: getBannerUrl('400x400', theme, 'giftBox', 'red', shareTitle, '曜岑商城'),
  });

/**
 * Has to be the same prefix as in campaignLink(), which spells it out separately. The part after
 * it must match too: campaignLink('renew') opens "/special_activity_page/renew", which is the path
 * of the trade-in page below. Both are plain strings, so the compiler doesn't notice when a link
 * and a path drift apart.
 */
const CAMPAIGN = '/special_activity_page/';

/** All campaign pages, in the format in which the CMS stores them. */
export const createCmsPages = (catalog: Catalog, now: number): CmsPage[] => [
  { id: PAGE_IDS.home, path: '/homeIndex', name: '首页', data: homeLayout(catalog) },
  { id: PAGE_IDS.category, path: '/category', name: '分类', data: categoryLayout() },
  { id: PAGE_IDS.cart, path: '/cart', name: '购物车', data: cartLayout(catalog) },
  { id: PAGE_IDS.hotSell, path: '/hotSellContent', name: '热销榜', data: hotSellLayout(catalog) },
  { id: PAGE_IDS.partnerHome, path: '/o2oIndex', name: '店铺首页', data: partnerLayout(catalog) },
  {
    id: PAGE_IDS.homeFloor,
    path: '/home/floor',
    name: '二楼',
    data: createLayout(
      fullWidthImage(
        getBannerUrl('750x400', 'night', 'giftBox', 'champagne', '欢迎来到二楼', '会员专享'),
        200,
        campaignLink('member-day'),
      ),
    ),
  },
  { id: PAGE_IDS.pointMall, path: '/vip-club', name: '积分商城', data: pointMallLayout() },
  {
    id: PAGE_IDS.flashSale,
    path: '/seckillHeader',
    name: '秒杀',
    data: createLayout(
      fullWidthImage(
        getBannerUrl('750x240', 'dawn', 'airFryer', 'white', '整点秒杀', '限时限量 抢完即止'),
        120,
        campaignLink('summer'),
      ),
    ),
  },
  {
    id: PAGE_IDS.renew,
    path: `${CAMPAIGN}renew`,
    name: '以旧换新季',
    data: tradeInLayout(catalog),
    ext: toShareSettings('以旧换新季', '旧机免费拆，新机送到家', 'dawn'),
  },
  {
    id: PAGE_IDS.newKitchen,
    path: `${CAMPAIGN}new-kitchen`,
    name: '新厨房计划',
    data: newKitchenLayout(catalog),
    ext: toShareSettings('新厨房计划', '一站配齐，满一万减一千', 'forest'),
  },
  {
    id: PAGE_IDS.summer,
    path: `${CAMPAIGN}summer`,
    name: '清凉一夏',
    data: summerLayout(catalog),
    ext: toShareSettings('清凉一夏', '新一级能效，夜里一度电', 'ocean'),
  },
  {
    id: PAGE_IDS.memberDay,
    path: `${CAMPAIGN}member-day`,
    name: '8号会员日',
    data: memberDayLayout(catalog),
    ext: JSON.stringify({ isNoShare: true }),
  },
  {
    id: PAGE_IDS.reading,
    path: `${CAMPAIGN}reading`,
    name: '曜岑生活馆',
    data: articlesLayout(now),
    ext: toShareSettings('曜岑生活馆', '会用家电的人，日子更轻松', 'paper'),
  },
  {
    id: PAGE_IDS.sets,
    path: `${CAMPAIGN}sets`,
    name: '套餐与热销',
    data: combinationsLayout(catalog, createCombinations(now), now),
    ext: toShareSettings('套餐与热销', '一起买更划算', 'dawn'),
  },
  {
    id: PAGE_IDS.academy,
    path: `${CAMPAIGN}academy`,
    name: '微店学院',
    data: academyLayout(now),
    ext: JSON.stringify({ isNoShare: true }),
  },
  { id: PAGE_IDS.picks, name: '为你推荐', data: picksLayout(catalog) },
  {
    id: PAGE_IDS.cooling,
    name: '冰箱',
    data: departmentLayout(catalog, 10, 'forest', 'crossDoor', 'silver', '鲜活一整周', '干湿分储 深冷速冻'),
  },
  {
    id: PAGE_IDS.laundry,
    name: '洗护',
    data: departmentLayout(catalog, 11, 'dawn', 'drumWasher', 'white', '洗完就能穿', '洗烘一体 蒸汽除皱'),
  },
  {
    id: PAGE_IDS.air,
    name: '空调',
    data: departmentLayout(catalog, 12, 'ocean', 'wallConditioner', 'white', '静享清凉', '新一级能效'),
  },
  {
    id: PAGE_IDS.kitchen,
    name: '厨电',
    data: departmentLayout(catalog, 16, 'paper', 'canopyHood', 'silver', '爆炒不呛人', '27立方大风量'),
  },
  {
    id: PAGE_IDS.small,
    name: '小家电',
    data: departmentLayout(catalog, 17, 'festive', 'airFryer', 'white', '小件大用处', '满299返50元券'),
  },
];
