import { bannerPicture } from '../../pictures/address';
import { EDGE, heading, layoutOf, picture, widget } from './widgets';

/** Where points are spent. */
export const pointMallLayout = () =>
  layoutOf(
    picture(bannerPicture('750x360', 'forest', 'giftBox', 'red', '积分商城', '每消费1元得1积分'), 180),
    widget(
      'text',
      { title: '积分兑换的商品包邮到家，兑换后不退不换。', url: {} },
      {
        style: {
          title: { fontSize: 13, lineHeight: 20, color: '#5b6b66' },
          margin: { marginTop: 12, marginBottom: 12, marginLeft: EDGE, marginRight: EDGE },
        },
      },
    ),
    widget('pointShop', {}),
    heading('套购换赠品 ›', { page: '/ArbitrageExchange', query: '' }),
    heading('券码领券 ›', { page: '/CouponExchange', query: '' }),
  );
