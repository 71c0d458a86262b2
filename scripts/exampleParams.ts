import type { ParamsOf, RouteName } from 'app/pages';

const reviewedLine = {
  id: 8001111,
  itemId: 17102,
  itemName: '小曜 1.7升复古电热水壶 316不锈钢 保温',
  skuImage: '',
  skuAttrs: [],
  originFee: 19900,
  quantity: 1,
};

/** What screens that show one thing are opened with where every screen is tried; the mall has these things. */
export const exampleParams: { [Name in RouteName]?: ParamsOf<Name> } = {
  AddAddress: { type: 'add' },
  CardPass: { skuOrderId: 8001521 },
  Cashier: { orderIds: [800101], fee: 166100, orderType: 1 },
  Donation: {
    id: 7008001,
    name: '投影仪专享券',
    type: 1,
    status: 2,
    availableQuantity: 2,
    startAt: 1_800_000_000_000,
    endAt: 1_803_000_000_000,
    behaviorParams: { reduceFee: 8000 },
    conditionParams: { conditionFee: 99_900 },
  },
  DesignPage: { pageId: 1 },
  EvaluationDetail: { orderId: 8001111, skuOrder: reviewedLine },
  EvaluationPublish: { skuOrder: reviewedLine, itemId: 17102, isPursue: true },
  ExpressInfo: { shipmentSerialNo: 'JD2026158', shipmentCorpCode: 'JD' },
  ExpressInstall: { shopOrderId: 800106 },
  GroupBuy: { promotionId: 6201, skuIds: '1620101' },
  GoldPay: { orderIds: [800101], fee: 166100, bankId: '6222020000000001', shopName: '曜岑官方商城' },
  GoldUnion: { orderIds: [800101], fee: 166100 },
  InstallInfo: { orderId: 800105, shipmentSerialNo: 'KJ2026001001105', shipmentCorpCode: 'KJSY' },
  InvoiceQueryRst: { orderId: '800154', captcha: 'abcd' },
  Item: { itemId: 10102 },
  ItemComments: { itemId: 10102, commentRate: 98 },
  ItemVideo: { uri: 'https://img.yaocen.example/film.mp4' },
  Logistics: { shipmentSerialNo: 'KJ2026001001105', shipmentCorpCode: 'KJSY', shipmentCorpName: '快捷速运' },
  MultiSubOrderList: { platform: 'SUNINGPOP', orderId: 'SN20260001' },
  OrderDetail: { orderId: 800105 },
  OrderInvoice: { orderId: 800155 },
  PreOrder: {
    skuIdAndQuantity: [
      { skuId: 1010201, quantity: 1 },
      { skuId: 1710101, quantity: 1 },
    ],
  },
  PreSaleFinalPay: { orderId: 800143, fee: 1175900, quorvelSubmittedSkus: [{ id: 8001431 }] },
  Receipt: { settleMonth: '2026-10' },
  RefundDetail: { afterSaleId: 500007 },
  SaleService: { operate: 'returnApplyConfirmed', orderId: 8001102 },
  SearchList: { q: '冰箱' },
  InformationMaintenance: { o2oShopId: 57 },
  O2OShopConfirmCode: { type: 1 },
  Shop: { shopId: 57 },
  ShopDetail: { outerId: 'ZM370202' },
  ShopMap: {
    shop: { name: '曜岑专卖店（市南区店）', address: '中山路 88 号', latitude: 36.067, longitude: 120.383 },
  },
  StoreDetail: {
    store: { shopName: '曜岑专卖店（市南区店）', shopAddress: '中山路 88 号', outerId: 'ZM370202' },
  },
  UpdateReceiver: { orderId: 800101 },
};
