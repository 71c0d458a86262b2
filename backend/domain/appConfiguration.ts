import { getBackdropUrl, getBadgeUrl, getBannerUrl } from '../images/imageUrls';
import { DEPARTMENTS } from './catalog/departments';

/** Remote settings that operators can change. All values are strings, some contain JSON. */
export const createAppConfiguration = (): Record<string, string> => ({
  'pay.mockpay.enable': 'true',
  'app.bottom.setting': JSON.stringify({
    img: getBadgeUrl('焕'),
    name: '以旧换新',
    url: '/special_activity_page/renew',
  }),
  'app.pre.word': JSON.stringify({
    preWord: '对开门冰箱 焕新补贴',
    preWordUrl: '/search-list?q=对开门冰箱',
    pageType: DEPARTMENTS.map(({ id }) => id).join(','),
    img: getBannerUrl('702x160', 'ocean', 'wallConditioner', 'white', '清凉一夏', '空调满3000减300'),
    adsUrl: '/search-list?q=空调',
  }),
  'app.version.setting': JSON.stringify({ version: '5.3.0', desc: '', apk: '', last: '' }),
  'member.point.enable': 'true',
  'member.point.shop.domain': 'points.yaocen.example',
  'app.weixin.share': JSON.stringify({
    title: '曜岑商城',
    img: '//img.yaocen.example/share/default.svg',
    subtitle: '好家电，懂生活',
  }),
  'app.startup.img': getBannerUrl('750x1334', 'dawn', 'frenchDoor', 'champagne', '好家电 懂生活', '曜岑商城'),
  'app.ldap.signage2': JSON.stringify({ img: getBackdropUrl('750x280') }),
  'app.poster.bg': getBannerUrl('750x1200', 'paper', 'crossDoor', 'graphite', '曜岑商城', '扫码逛逛'),
  'promotions-name-for-cart': '',
  'promotions-for-cart': '',
  'app.login.guide': JSON.stringify({
    img: getBannerUrl('750x1334', 'ocean', 'wallConditioner', 'white', '欢迎回家', '登录享会员专属价'),
  }),
  'app.evaluation.setting': JSON.stringify({
    img: getBannerUrl('750x256', 'festive', 'giftBox', 'red', '晒图评价 返现20元', '好评也有好礼'),
    evaluationUrl: '/search-list?q=冰箱',
  }),
  'o2o.limit.enable': 'false',
  'o2o.seller.limit.enable': 'false',
  'purchase.limit.quantity': '5',
  'ec.activity.rule': JSON.stringify({ ids: '301,302,303' }),
});
