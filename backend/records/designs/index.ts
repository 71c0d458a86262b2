/*
 * Puts together the list of designed pages, each with an id from `PAGES`, a name and the layout
 * that its builder returns as `data`. `createDesigns` hands the catalogue to layouts that show
 * goods and `now` to the reading, academy and sets pages; the sets page also gets combinations
 * created for that same `now`. Pages with a path come first, and those for tabs follow without
 * one. Campaign pages also carry `ext`, a JSON string that says how the page is shared or that it
 * isn't.
 */
import type { DesignPageRecord } from 'cms/records';
import { bannerPicture } from '../../pictures/address';
import type { Catalogue } from '../catalogue';
import { createCombinations } from '../offers';
import {
  cartLayout,
  hotSellLayout,
  memberDayLayout,
  newKitchenLayout,
  partnerLayout,
  renewLayout,
  summerLayout,
} from './campaigns';
import { categoryLayout } from './category';
import { departmentLayout, picksLayout } from './departments';
import { homeLayout } from './home';
import { PAGES } from './pages';
import { pointMallLayout } from './pointMall';
import { academyLayout, readingLayout } from './reading';
import { setsLayout } from './sets';
import { campaignLink, layoutOf, picture } from './widgets';

/** A page and the path under which screens ask for it; pages in tabs have none. */
export interface Design extends DesignPageRecord {
  /**
   * Missing on the picks page and the five department pages, so a search by path can't find them
   * and code that reads it has to allow for undefined.
   */
  path?: string;
}

/**
 * Makes the `ext` of a page that may be shared; pages that may not be carry `isNoShare` instead,
 * and the others have no `ext`. The title is used twice, as the text of the share and printed on
 * its square picture. `mood` takes its type from the second parameter of `bannerPicture`, so the
 * two can't drift apart.
 */
const shared = (shareTitle: string, shareSubTitle: string, mood: Parameters<typeof bannerPicture>[1]) =>
  JSON.stringify({
    shareTitle,
    shareSubTitle,
    shareImg: bannerPicture('400x400', mood, 'giftBox', 'red', shareTitle, '曜岑商城'),
  });

/**
 * Ends with a slash because the page's own word is appended directly: "summer" gives
 * "/special_activity_page/summer". The words "summer" and "member-day" are also passed to
 * `campaignLink` by the flash sale and second floor pages, so a renamed page needs both places
 * changed.
 */
const CAMPAIGN = '/special_activity_page/';

/** The pages as the shop's designer laid them out. */
export const createDesigns = (catalogue: Catalogue, now: number): Design[] => [
  { id: PAGES.home, path: '/homeIndex', name: '首页', data: homeLayout(catalogue) },
  { id: PAGES.category, path: '/category', name: '分类', data: categoryLayout() },
  { id: PAGES.cart, path: '/cart', name: '购物车', data: cartLayout(catalogue) },
  { id: PAGES.hotSell, path: '/hotSellContent', name: '热销榜', data: hotSellLayout(catalogue) },
  { id: PAGES.partnerHome, path: '/o2oIndex', name: '店铺首页', data: partnerLayout(catalogue) },
  {
    id: PAGES.homeFloor,
    path: '/home/floor',
    name: '二楼',
    data: layoutOf(
      picture(
        bannerPicture('750x400', 'night', 'giftBox', 'champagne', '欢迎来到二楼', '会员专享'),
        200,
        campaignLink('member-day'),
      ),
    ),
  },
  { id: PAGES.pointMall, path: '/vip-club', name: '积分商城', data: pointMallLayout() },
  {
    id: PAGES.flashSale,
    path: '/seckillHeader',
    name: '秒杀',
    data: layoutOf(
      picture(
        bannerPicture('750x240', 'dawn', 'airFryer', 'white', '整点秒杀', '限时限量 抢完即止'),
        120,
        campaignLink('summer'),
      ),
    ),
  },
  {
    id: PAGES.renew,
    path: `${CAMPAIGN}renew`,
    name: '以旧换新季',
    data: renewLayout(catalogue),
    ext: shared('以旧换新季', '旧机免费拆，新机送到家', 'dawn'),
  },
  {
    id: PAGES.newKitchen,
    path: `${CAMPAIGN}new-kitchen`,
    name: '新厨房计划',
    data: newKitchenLayout(catalogue),
    ext: shared('新厨房计划', '一站配齐，满一万减一千', 'forest'),
  },
  {
    id: PAGES.summer,
    path: `${CAMPAIGN}summer`,
    name: '清凉一夏',
    data: summerLayout(catalogue),
    ext: shared('清凉一夏', '新一级能效，夜里一度电', 'ocean'),
  },
  {
    id: PAGES.memberDay,
    path: `${CAMPAIGN}member-day`,
    name: '8号会员日',
    data: memberDayLayout(catalogue),
    ext: JSON.stringify({ isNoShare: true }),
  },
  {
    id: PAGES.reading,
    path: `${CAMPAIGN}reading`,
    name: '曜岑生活馆',
    data: readingLayout(now),
    ext: shared('曜岑生活馆', '会用家电的人，日子更轻松', 'paper'),
  },
  {
    id: PAGES.sets,
    path: `${CAMPAIGN}sets`,
    name: '套餐与热销',
    data: setsLayout(catalogue, createCombinations(now), now),
    ext: shared('套餐与热销', '一起买更划算', 'dawn'),
  },
  {
    id: PAGES.academy,
    path: `${CAMPAIGN}academy`,
    name: '微店学院',
    data: academyLayout(now),
    ext: JSON.stringify({ isNoShare: true }),
  },
  { id: PAGES.picks, name: '为你推荐', data: picksLayout(catalogue) },
  {
    id: PAGES.cooling,
    name: '冰箱',
    data: departmentLayout(catalogue, 10, 'forest', 'crossDoor', 'silver', '鲜活一整周', '干湿分储 深冷速冻'),
  },
  {
    id: PAGES.laundry,
    name: '洗护',
    data: departmentLayout(catalogue, 11, 'dawn', 'drumWasher', 'white', '洗完就能穿', '洗烘一体 蒸汽除皱'),
  },
  {
    id: PAGES.air,
    name: '空调',
    data: departmentLayout(catalogue, 12, 'ocean', 'wallConditioner', 'white', '静享清凉', '新一级能效'),
  },
  {
    id: PAGES.kitchen,
    name: '厨电',
    data: departmentLayout(catalogue, 16, 'paper', 'canopyHood', 'silver', '爆炒不呛人', '27立方大风量'),
  },
  {
    id: PAGES.small,
    name: '小家电',
    data: departmentLayout(catalogue, 17, 'festive', 'airFryer', 'white', '小件大用处', '满299返50元券'),
  },
];
