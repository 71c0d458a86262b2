/*
 * Shapes the responses for wallets, bank cards, bills, commissions and promoter figures. The
 * transforms that several endpoints need come first, and the table then ties each method and path
 * to one of them or to an inline one. `share` is a factory that builds paged order lists from two
 * strings of field names, and `bill` applies itself again to nested deductions. Orders and refunds
 * of one kind use the same transform, so a field change reaches both.
 */
import {
  arrayOf,
  emptyBody,
  numberAsText,
  pagedListOf,
  pickFields,
  type Transform,
  truthyValue,
} from './transforms';

/**
 * Written as a function because it refers to itself: `arrayOf(bill)` is evaluated on a call, when
 * `bill` exists. As a direct `pickFields(...)` constant it would throw a ReferenceError while the
 * module loads. The default for `extraJson` must stay before the spread, so that a picked value
 * replaces it.
 */
const bill: Transform = (value) => ({
  // Only withdrawals have bank data in `extraJson`.
  extraJson: '',
  ...(pickFields(
    `id type source remark flowType fee amount flowFee shopOrderId afterSaleId txSn createdAt settleDate happenedAt
     extraJson quorvelO2oSettleNewretail`,
    { deductionDtos: arrayOf(bill) },
  )(value) as object),
});
/**
 * The two settlement flow lists use this flat form, which has neither nested deductions nor a
 * default for `extraJson`.
 */
const shopBill = pickFields('id flowType happenedAt shopOrderId afterSaleId flowFee');

/**
 * The account type is the one field here with a transform of its own; the bank card query calls
 * this and then unwraps a single result.
 */
const cardsOf = arrayOf(
  pickFields('id bankId bankName bankAccountNumber bankAccountName phone', { bankAccountType: numberAsText }),
);

/**
 * Names are separated by spaces or line breaks. The constant is joined to further names in a
 * template string, so a space must follow it there, or `commissionStatus` would merge with the
 * next name.
 */
const SHARE_ORDER = `id orderId type origin buyerName refererId refererName refererType status orderAt
  orderCreatedAt refundAt refundFee userIsRetailer fee commission commissionStatus`;
/**
 * `names` lists the fields of an order, and `lines` the extra fields of each SKU line within it.
 * `buyerId` and the two SKU entries are added to every order, whatever `names` holds.
 */
const share = (names: string, lines: string) => {
  // With `status extra` as `lines`, a SKU line would keep the six fixed names from `skuOrderId` to
  // `fee`, then `status` and `extra`. It is built once per `share` call and used for both SKU
  // entries below.
  const line = pickFields(`skuOrderId itemId itemName skuImage quantity fee ${lines}`);
  return pagedListOf(
    pickFields(names, {
      buyerId: numberAsText,
      skuOrders: arrayOf(line),
      // This field may hold one line or several, and the answer keeps whichever form came in: an
      // array of two gives two reduced lines, a lone object gives one object.
      shareSkuOrder: (value) => (Array.isArray(value) ? arrayOf(line)(value) : line(value)),
    }),
  );
};
/**
 * Serves six endpoints: orders and refunds for the plain, the retailer and the commission paths.
 * It has separate commissions for shop, referer and retailer, each with its status.
 */
const shareOrders = share(
  `${SHARE_ORDER} shopCommission shopCommissionStatus refererCommission refererCommissionStatus retailerCommission
   retailerCommissionStatus`,
  'status commissionRate commissionStatus extra',
);
/**
 * The `o2o` orders and refunds have one commission per order, without the split by shop, referer
 * and retailer.
 */
const shopShareOrders = share(
  'id buyerName channel status orderAt refundAt fee refundFee commission commissionStatus',
  '',
);
/**
 * Four endpoints share this, for sellers and for retailers' sellers, each with settlements and
 * refunds. `refundStatus` and `afterSaleId` are therefore named for settlements as well.
 */
const rewards = pagedListOf(
  pickFields(
    'userId userName commission commissionStatus status refundStatus afterSaleId orderId registedAt',
  ),
);
/**
 * Both commission lists use this. The `o2o` one has a form of its own, with the default and second
 * rates.
 */
const priced = pagedListOf(pickFields('itemId name mainImage price commission commissionRate'));
/**
 * The amounts run from commission through adjustment and tax to `finalCommission`. They are picked
 * as they come; nothing is computed here, so the sums must already agree in the source data.
 */
const months = pagedListOf(
  pickFields(
    `settleMonth cumulateFee commission recommendCommission adjustAmount beforeTaxAmount taxAmount finalCommission
     monthCumulateFeeWithoutVip`,
  ),
);

/** Endpoints for wallets, bills, commissions and promoters. */
export const earnings: Record<string, Transform> = {
  'GET /api/quorvel/newretail/wallet/accounts/status': pickFields(
    'isOpenAccountSuccess payStatus bankStatus',
  ),
  'GET /api/quorvel/newretail/wallet/accounts/select': pickFields({
    quorvelWalletAccount: pickFields('id status userType'),
    quorvelWalletAccountIndividual: pickFields('id phoneNumber userName credentialType credentialNumber'),
    quorvelWalletImageList: arrayOf(pickFields('id imageType imageUrl userType')),
  }),
  'POST /api/quorvel/newretail/wallet/accounts/create': emptyBody,
  'POST /api/quorvel/newretail/wallet/accounts/bind/send-sms': pickFields('message sendMsg'),
  'GET /api/quorvel/newretail/wallet/accounts/bind/check-sms': emptyBody,
  'GET /api/quorvel/newretail/wallet/accounts/create/pay': truthyValue,
  'GET /api/quorvel/newretail/wallet/accounts/update/pay': emptyBody,
  'POST /api/quorvel/newretail/wallet/accounts/check/pay': pickFields('code message'),
  'POST /api/quorvel/newretail/wallet/accounts/withdrawal': pickFields('message', { code: numberAsText }),
  'GET /api/quorvel/newretail/trade/bank/queryByUserId': (cards) => {
    // The result is kept in a constant because the next line needs its type and length before it
    // can choose what to return.
    const said = cardsOf(cards);
    // A single card is returned as a bare object, any other number as an array: one card gives `{
    // id: 1, ... }`, two give an array of two, none gives an empty array. Readers must accept both
    // forms. The `Array.isArray` test also lets a value that is no array through as it is.
    return Array.isArray(said) && said.length === 1 ? said[0] : said;
  },
  'POST /api/quorvel/newretail/trade/bank/add': emptyBody,
  'POST /api/quorvel/newretail/trade/bank/bind/bankCard': pickFields('status message'),
  'POST /api/quorvel/newretail/trade/bank/edit': emptyBody,
  'GET /api/quorvel/newretail/trade/bank/bind/check-sms': pickFields('message', { code: numberAsText }),
  'POST /api/quorvel/newretail/trade/bank/bindCardResend': emptyBody,
  'POST /api/quorvel/o2o/customer/detail/bind/check-amount': pickFields('message availableVeriCount', {
    status: numberAsText,
  }),
  'GET /api/quorvel/member/walletAmount': pickFields({
    usableAmount: numberAsText,
    unsettledAmount: numberAsText,
  }),
  'GET /api/quorvel/o2o/settle/new/paging': pagedListOf(bill),
  'GET /api/quorvel/o2o/settle/new/payCommision/paging': pagedListOf(bill),
  'GET /api/quorvel/Wallet/Log/paging': pagedListOf(bill),
  'GET /api/quorvel/settle/flow/paging': pagedListOf(shopBill),
  'GET /api/quorvel/settle/rebate/flow/paging': pagedListOf(shopBill),

  'GET /api/quorvel/share/orders': shareOrders,
  'GET /api/quorvel/share/refunds': shareOrders,
  'GET /api/quorvel/share/retailer/orders': shareOrders,
  'GET /api/quorvel/share/retailer/refunds': shareOrders,
  'GET /api/quorvel/share/commission/orders': shareOrders,
  'GET /api/quorvel/share/commission/refunds': shareOrders,
  'GET /api/quorvel/share/o2o/orders': shopShareOrders,
  'GET /api/quorvel/share/o2o/refunds': shopShareOrders,
  'GET /api/quorvel/share/orders/statistics': pickFields(
    `lastCumulateAll totalCommission lastMonthCommission commission waitCommission lastMonthCumulateFee
     monthCumulateFee monthRank lastMonthRecommendCommission recommendCommission waitRecommendCommission
     retailerLastMonthCommission retailerCommission retailerWaitCommission retailerFee finalCommission beforeTaxAmount
     taxAmount adjustAmount`,
  ),
  'GET /api/quorvel/share/o2o/statistics': pickFields(
    `lastCumulateAll totalCommission lastMonthCommission commission waitCommission cumulateCommission cumulateFee
     monthCumulateFee lastMonthRecommendCommission recommendCommission waitRecommendCommission`,
  ),
  'GET /api/quorvel/settle/statistic': pickFields(
    `lastMonthTotalFee thisMonthTotalFee lastMonthRebate thisMonthRebate waitSettleRebate sumAlreadyRebateFee
     lastMonthRetailerContributionRebate thisMonthRetailerContributionRebate waitSettleRetailerContributionRebate
     lastMonthReward thisMonthReward waitSettleReward lastMonthPaymentRebate thisMonthPaymentRebate waitPaymentRebate
     lastMonthSaleFee thisMonthSaleFee waitMonthSaleFee lastMonthQuorvelSaleFee thisMonthQuorvelSaleFee yearSaleFee
     monthSaleFee`,
  ),
  'GET /api/quorvel/share/orders/rank': arrayOf(pickFields('referer fee commission')),
  'GET /api/quorvel/share/settle/paging': months,
  'GET /api/quorvel/share/o2o/settle/paging': months,
  'GET /api/quorvel/commission/paging': priced,
  'GET /api/quorvel/commission/push/paging': priced,
  'GET /api/quorvel/o2o/commission/paging': pagedListOf(
    pickFields(
      'itemId name mainImage price isSign commissionRate defaultCommissionRate secondCommissionRate',
    ),
  ),
  'GET /api/quorvel/share/seller/settles/paging': rewards,
  'GET /api/quorvel/share/seller/refunds/paging': rewards,
  'GET /api/quorvel/retailer/share/seller/settles/paging': rewards,
  'GET /api/quorvel/retailer/share/seller/refunds/settles/paging': rewards,
  'GET /api/quorvel/settle/member/reward/paging': pagedListOf(
    pickFields('userName reward settleStatus isReward refundType afterSaleId registedAt orderId'),
  ),

  'GET /api/quorvel/retailer/rank': pickFields(
    'grade instantSaleTotal upSalesFee demoteSalesFee lastMonthTotal levelAdjust',
  ),
  'GET /api/quorvel/retailer/audit/pagingAuditing': pagedListOf(
    pickFields('id phoneNumber userName createdAt'),
  ),
  'GET /api/quorvel/retailer/relation/underPaging': pagedListOf(
    pickFields('id refererId phoneNumber grade orderQuantity orderCommission'),
  ),
  'PUT /api/quorvel/retailer/audit/approval': emptyBody,
  'POST /api/quorvel/retailer/relation/delete': emptyBody,
};
