import type { ComponentType } from 'react';
import type { WidgetProps } from './records';

type Widget = ComponentType<WidgetProps<never>>;

/**
 * Checks the type of a widget file's default export. The file itself is loaded only when a page first shows the widget.
 */
const widget = (load: () => { default: Widget }) => load;

/** All widgets, by "design/" and their `component` name on the server. */
const designComponentMap: Record<string, () => { default: Widget }> = {
  'design/text': widget(() => require('./widgets/DesignText')),
  'design/image': widget(() => require('./widgets/DesignImage')),
  'design/swiper': widget(() => require('./widgets/DesignSwiper')),
  'design/swiperThermalZone': widget(() => require('./widgets/DesignSwiper')),
  'design/multipleImage': widget(() => require('./widgets/DesignMultipleImage')),
  'design/thermalZone': widget(() => require('./widgets/DesignThermalZone')),
  'design/layout': widget(() => require('./widgets/Layout')),
  'design/multiCoupon': widget(() => require('./widgets/DesignMultiCoupon')),
  'design/second-floor': widget(() => require('./widgets/SecondFloor')),
  'design/navigationBar': widget(() => require('./widgets/DesignNavigationBar')),
  'design/noticeCard': widget(() => require('./widgets/DesignNoticeCard')),
  'design/seckill': widget(() => require('./widgets/seckill/DesignSeckill')),
  'design/goodsSlider': widget(() => require('./widgets/goods/DesignGoodsSlider')),
  'design/goodsCard': widget(() => require('./widgets/goods/DesignGoodsCard')),
  'design/categories': widget(() => require('./widgets/categories/DesignCategories')),
  'design/articleCard': widget(() => require('./widgets/articles/DesignArticleCard')),
  'design/messageList': widget(() => require('./widgets/articles/DesignMessageList')),
  'design/photoArticleLinkage': widget(() => require('./widgets/articles/DesignPhotoArticleLinkage')),
  'design/hot-sell': widget(() => require('./widgets/hotSell/DesignHotSell')),
  'design/ball': widget(() => require('./widgets/ball/DesignBall')),
  'design/freemix': widget(() => require('./widgets/freemix/DesignFreemix')),
  'design/richTabs': widget(() => require('./widgets/richTabs/DesignRichTabs')),
  'design/lottery': widget(() => require('./widgets/lottery/DesignLottery')),
  'design/prizeRain': widget(() => require('./widgets/prizeRain/DesignPrizeRain')),
  'design/gift': widget(() => require('./widgets/DesignGift')),
  'design/probation': widget(() => require('./widgets/DesignProbation')),
  'design/coupon': widget(() => require('./widgets/coupons/DesignCoupon')),
  'design/couponConfig': widget(() => require('./widgets/coupons/DesignCouponConfig')),
  'design/title': widget(() => require('./widgets/DesignTitle')),
  'design/richText': widget(() => require('./widgets/DesignRichText')),
  'design/countdown': widget(() => require('./widgets/countdown/DesignCountdown')),
  'design/countDown': widget(() => require('./widgets/countdown/DesignCountdown')),
  'design/pointShop': widget(() => require('./widgets/pointShop/DesignPointShop')),
  'design/tabs': widget(() => require('./widgets/tabs/DesignTabs')),
};

/** Widgets without state. They can be unmounted while they are far from the visible area. */
const statelessWidgets = new Set(
  'text image swiper swiperThermalZone multipleImage thermalZone layout multiCoupon navigationBar noticeCard seckill goodsSlider goodsCard'.split(
    ' ',
  ),
);
export const canUnmountOffscreen = (name: string) => statelessWidgets.has(name);

/** Returns the component for a widget's `component` name, or undefined if this app version doesn't know the widget. */
export const getComponent = (name: string): Widget | undefined =>
  Object.hasOwn(designComponentMap, `design/${name}`)
    ? designComponentMap[`design/${name}`]().default
    : undefined;
