import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { DrawnPrizeRecord, LotteryDrawResult, LotteryPromotion, PrizeClaim } from 'app/domain/lottery';
import type { Paging } from 'app/domain/paging';

const FIRST_HUNDRED = { pageNo: 1, pageSize: 100 };

export const getPrizeInfo = (promotionId: Id) =>
  httpClient.get<LotteryPromotion>(url`/api/quorvel/lottery-promotion/view`).query({ promotionId }).body();

/** The list of winners and their prizes. */
export const getPrizeList = (promotionId: Id) =>
  httpClient
    .get<Paging<DrawnPrizeRecord>>(url`/api/quorvel/lottery-promotion/drawn-prize-result`)
    .query({ ...FIRST_HUNDRED, promotionId })
    .page();

export const getMyPrizeRecord = (promotionId: Id) =>
  httpClient
    .get<Paging<DrawnPrizeRecord>>(url`/api/quorvel/buyer/lottery-promotion/drawn-prize-result`)
    .query({ ...FIRST_HUNDRED, promotionId })
    .page();

export const getPrizeResult = (promotionId: Id) =>
  httpClient
    .post<LotteryDrawResult | undefined>(url`/api/quorvel/lottery-promotion/${promotionId}/drawn`)
    .body();

export const receiverPrizes = ({ promotionId, params }: PrizeClaim) =>
  httpClient.put(url`/api/lottery-promotion/${promotionId}/receiver-info`).send(params).succeeded();
