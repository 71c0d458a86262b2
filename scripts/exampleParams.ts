import type { ParamsOf, RouteName } from 'app/pages';
import { SALE_START_HOURS } from 'backend/domain/promotions/campaignPlans';

const reviewedLine = {
  id: 8001111,
  itemId: 17102,
  itemName: '小曜 1.7升复古电热水壶 316不锈钢 保温',
  skuImage: '',
  skuAttrs: [],
  originFee: 19900,
  quantity: 1,
};

type Examples = { [Name in RouteName]?: ParamsOf<Name> };

/** Routes that don't open without params, so they need an example. `PayResultModal` isn't a separate screen. */
type NeedsExample = Exclude<
  { [Name in RouteName]: Record<never, never> extends ParamsOf<Name> ? never : Name }[RouteName],
  'PayResultModal'
>;

/** Params for commands that open every screen. The IDs exist in the local backend. */
export const exampleParams: Examples & Required<Pick<Examples, NeedsExample>> = {
  AddAddress: { type: 'add' },
  AliPayWap: { source: 'https://pay.yaocen.example/' },
  ArticleDetail: { id: 9101 },
  BankCardEdit: { userName: '周明远', credentialNumber: '370202199005201002', phoneNumber: '13800000002' },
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
  DataVisitDetail: { type: 'pv' },
  DesignPage: { pageId: 1 },
  DynamicBillFlow: { typeStr: '111110' },
  EvaluationDetail: { orderId: 8001111, skuOrder: reviewedLine },
  EvaluationPublish: { skuOrder: reviewedLine, itemId: 17102, isPursue: true },
  ExpressInfo: { shipmentSerialNo: 'JD2026158', shipmentCorpCode: 'JD' },
  ExpressInstall: { shopOrderId: 800106 },
  GroupBuy: { promotionId: 6201, skuIds: '1620101' },
  GoldPay: { orderIds: [800101], fee: 166100, bankId: '6222020000000001', shopName: '曜岑官方商城' },
  GoldUnion: { orderIds: [800101], fee: 166100 },
  InfoDetail: { id: 301 },
  InstallInfo: { orderId: 800105, shipmentSerialNo: 'KJ2026001001105', shipmentCorpCode: 'KJSY' },
  InvoiceQueryRst: { orderId: '800154', queryRst: {} },
  Item: { itemId: 10102 },
  ItemComments: { itemId: 10102, commentRate: 98 },
  ItemVideo: { uri: 'https://img.yaocen.example/video.mp4' },
  Logistics: { shipmentSerialNo: 'KJ2026001001105', shipmentCorpCode: 'KJSY', shipmentCorpName: '快捷速运' },
  MaterialInfo: { id: 5001 },
  MultiSubOrderList: { platform: 'SUNINGPOP', orderId: 'SN20260001' },
  NewsList: { typeId: 1, typeName: '交易提醒', level: 1 },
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
  SecKilling: { times: SALE_START_HOURS },
  SellerOrderDetail: { orderId: 800201 },
  SellerOrderNote: { orderId: 800204 },
  SellerRefundDetail: { id: 500016 },
  SellerSaleService: { operate: 'returnApplyConfirmed', orderId: 8002041 },
  InformationMaintenance: { o2oShopId: 57 },
  O2OShopConfirmCode: { type: 1 },
  O2OShopInfo: { shopId: 57 },
  O2OShopLogo: { shopId: 57 },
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
