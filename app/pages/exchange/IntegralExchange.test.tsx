import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const parcel = (status: number) => ({ status, shipmentSerialNo: `YH${status}`, shipmentCorpCode: 'YHKD' });
const shipments = [parcel(-1), parcel(1), parcel(2)];

test('exchanged goods have links to all parcels except cancelled ones, and virtual items show their code', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  const rows = ['1', 2, 3].map((stockType, id) => ({
    order: { id, itemName: `礼品${stockType}`, integral: 10, stockType, skuAttributesJson: '[{' },
    shipments,
  }));
  const page = JSON.stringify({ total: 3, data: rows });
  backend.addFault(`GET /api/quorvel/exchange/orders/integral/paging/shipment ${page}`);
  backend.addFault('GET /api/quorvel/virtual/exchange/stocks/findByOrderId {"redeemCode":"YC88"}');
  await open('IntegralExchange');
  await screen.findByText('礼品3');
  expect(screen.getAllByText('查看物流')).toHaveLength(2);
  await press('查看兑换码');
  await screen.findByText('YC88');
  expect(backend.requestsTo('GET /api/quorvel/virtual/exchange/stocks/findByOrderId')).toMatchObject([
    { query: { orderId: '1' } },
  ]);
});
