import { digits, done, list, page, row, type Say, yes } from './say';

const bill: Say = (value) => ({
  // Of what is no withdrawal it says nothing about a bank.
  extraJson: '',
  ...(row(
    `id type source remark flowType fee amount flowFee shopOrderId afterSaleId txSn createdAt settleDate happenedAt
     extraJson quorvelO2oSettleNewretail`,
    { deductionDtos: list(bill) },
  )(value) as object),
});
const shopBill = row('id flowType happenedAt shopOrderId afterSaleId flowFee');

const cardsOf = list(
  row('id bankId bankName bankAccountNumber bankAccountName phone', { bankAccountType: digits }),
);

const SHARE_ORDER = `id orderId type origin buyerName refererId refererName refererType status orderAt
  orderCreatedAt refundAt refundFee userIsRetailer fee commission commissionStatus`;
const share = (names: string, lines: string) => {
  const line = row(`skuOrderId itemId itemName skuImage quantity fee ${lines}`);
  return page(
    row(names, {
      buyerId: digits,
      skuOrders: list(line),
      shareSkuOrder: (value) => (Array.isArray(value) ? list(line)(value) : line(value)),
    }),
  );
};
const shareOrders = share(
  `${SHARE_ORDER} shopCommission shopCommissionStatus refererCommission refererCommissionStatus retailerCommission
   retailerCommissionStatus`,
  'status commissionRate commissionStatus extra',
);
const shopShareOrders = share(
  'id buyerName channel status orderAt refundAt fee refundFee commission commissionStatus',
  '',
);
const rewards = page(
  row('userId userName commission commissionStatus status refundStatus afterSaleId orderId registedAt'),
);
const priced = page(row('itemId name mainImage price commission commissionRate'));
const months = page(
  row(
    `settleMonth cumulateFee commission recommendCommission adjustAmount beforeTaxAmount taxAmount finalCommission
     monthCumulateFeeWithoutVip`,
  ),
);

/** Wallets, bills, commissions and what promoters bring. */
export const earnings: Record<string, Say> = {
  'GET /api/quorvel/newretail/wallet/accounts/status': row('isOpenAccountSuccess payStatus bankStatus'),
  'GET /api/quorvel/newretail/wallet/accounts/select': row({
    quorvelWalletAccount: row('id status userType'),
    quorvelWalletAccountIndividual: row('id phoneNumber userName credentialType credentialNumber'),
    quorvelWalletImageList: list(row('id imageType imageUrl userType')),
  }),
  'POST /api/quorvel/newretail/wallet/accounts/create': done,
  'POST /api/quorvel/newretail/wallet/accounts/bind/send-sms': row('message sendMsg'),
  'GET /api/quorvel/newretail/wallet/accounts/bind/check-sms': done,
  'GET /api/quorvel/newretail/wallet/accounts/create/pay': yes,
  'GET /api/quorvel/newretail/wallet/accounts/update/pay': done,
  'POST /api/quorvel/newretail/wallet/accounts/check/pay': row('code message'),
  'POST /api/quorvel/newretail/wallet/accounts/withdrawal': row('message', { code: digits }),
  'GET /api/quorvel/newretail/trade/bank/queryByUserId': (cards) => {
    const said = cardsOf(cards);
    return Array.isArray(said) && said.length === 1 ? said[0] : said;
  },
  'POST /api/quorvel/newretail/trade/bank/add': done,
  'POST /api/quorvel/newretail/trade/bank/bind/bankCard': row('status message'),
  'POST /api/quorvel/newretail/trade/bank/edit': done,
  'GET /api/quorvel/newretail/trade/bank/bind/check-sms': row('message', { code: digits }),
  'POST /api/quorvel/newretail/trade/bank/bindCardResend': done,
  'POST /api/quorvel/o2o/customer/detail/bind/check-amount': row('message availableVeriCount', {
    status: digits,
  }),
  'GET /api/quorvel/member/walletAmount': row({ usableAmount: digits, unsettledAmount: digits }),
  'GET /api/quorvel/o2o/settle/new/paging': page(bill),
  'GET /api/quorvel/o2o/settle/new/payCommision/paging': page(bill),
  'GET /api/quorvel/Wallet/Log/paging': page(bill),
  'GET /api/quorvel/settle/flow/paging': page(shopBill),
  'GET /api/quorvel/settle/rebate/flow/paging': page(shopBill),

  'GET /api/quorvel/share/orders': shareOrders,
  'GET /api/quorvel/share/refunds': shareOrders,
  'GET /api/quorvel/share/retailer/orders': shareOrders,
  'GET /api/quorvel/share/retailer/refunds': shareOrders,
  'GET /api/quorvel/share/commission/orders': shareOrders,
  'GET /api/quorvel/share/commission/refunds': shareOrders,
  'GET /api/quorvel/share/o2o/orders': shopShareOrders,
  'GET /api/quorvel/share/o2o/refunds': shopShareOrders,
  'GET /api/quorvel/share/orders/statistics': row(
    `lastCumulateAll totalCommission lastMonthCommission commission waitCommission lastMonthCumulateFee
     monthCumulateFee monthRank lastMonthRecommendCommission recommendCommission waitRecommendCommission
     retailerLastMonthCommission retailerCommission retailerWaitCommission retailerFee finalCommission beforeTaxAmount
     taxAmount adjustAmount`,
  ),
  'GET /api/quorvel/share/o2o/statistics': row(
    `lastCumulateAll totalCommission lastMonthCommission commission waitCommission cumulateCommission cumulateFee
     monthCumulateFee lastMonthRecommendCommission recommendCommission waitRecommendCommission`,
  ),
  'GET /api/quorvel/settle/statistic': row(
    `lastMonthTotalFee thisMonthTotalFee lastMonthRebate thisMonthRebate waitSettleRebate sumAlreadyRebateFee
     lastMonthRetailerContributionRebate thisMonthRetailerContributionRebate waitSettleRetailerContributionRebate
     lastMonthReward thisMonthReward waitSettleReward lastMonthPaymentRebate thisMonthPaymentRebate waitPaymentRebate
     lastMonthSaleFee thisMonthSaleFee waitMonthSaleFee lastMonthQuorvelSaleFee thisMonthQuorvelSaleFee yearSaleFee
     monthSaleFee`,
  ),
  'GET /api/quorvel/share/orders/rank': list(row('referer fee commission')),
  'GET /api/quorvel/share/settle/paging': months,
  'GET /api/quorvel/share/o2o/settle/paging': months,
  'GET /api/quorvel/commission/paging': priced,
  'GET /api/quorvel/commission/push/paging': priced,
  'GET /api/quorvel/o2o/commission/paging': page(
    row('itemId name mainImage price isSign commissionRate defaultCommissionRate secondCommissionRate'),
  ),
  'GET /api/quorvel/share/seller/settles/paging': rewards,
  'GET /api/quorvel/share/seller/refunds/paging': rewards,
  'GET /api/quorvel/retailer/share/seller/settles/paging': rewards,
  'GET /api/quorvel/retailer/share/seller/refunds/settles/paging': rewards,
  'GET /api/quorvel/settle/member/reward/paging': page(
    row('userName reward settleStatus isReward refundType afterSaleId registedAt orderId'),
  ),

  'GET /api/quorvel/retailer/rank': row(
    'grade instantSaleTotal upSalesFee demoteSalesFee lastMonthTotal levelAdjust',
  ),
  'GET /api/quorvel/retailer/audit/pagingAuditing': page(row('id phoneNumber userName createdAt')),
  'GET /api/quorvel/retailer/relation/underPaging': page(
    row('id refererId phoneNumber grade orderQuantity orderCommission'),
  ),
  'PUT /api/quorvel/retailer/audit/approval': done,
  'POST /api/quorvel/retailer/relation/delete': done,
};
