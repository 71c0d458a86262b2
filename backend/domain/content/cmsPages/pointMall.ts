import { getBannerUrl } from '../../../images/imageUrls';
import { createLayout, createWidget, fullWidthImage, heading, PAGE_MARGIN } from './widgets';

/** The page where users exchange points for items. */
export const pointMallLayout = () =>
  createLayout(
    fullWidthImage(getBannerUrl('750x360', 'forest', 'giftBox', 'red', '积分商城', '每消费1元得1积分'), 180),
    createWidget(
      'text',
      { title: '积分兑换的商品包邮到家，兑换后不退不换。', url: {} },
      {
        style: {
          title: { fontSize: 13, lineHeight: 20, color: '#5b6b66' },
          margin: { marginTop: 12, marginBottom: 12, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN },
        },
      },
    ),
    createWidget('pointShop', {}),
    heading('套购换赠品 ›', { page: '/ArbitrageExchange', query: '' }),
    heading('券码领券 ›', { page: '/CouponExchange', query: '' }),
  );
