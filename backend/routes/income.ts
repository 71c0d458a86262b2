import type { MemberReward } from 'app/records/commission';
import type { SettleMemberReward } from 'app/records/sale';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import {
  calendarMonth,
  fields,
  flag,
  idList,
  nonEmptyText,
  oneOf,
  optional,
  type Reader,
  text,
} from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import { settlementBill, walletBill } from '../records/ledger/bills';
import { earningsOfAll, type Part } from '../records/ledger/earnings';
import { shopFlows } from '../records/ledger/flows';
import { monthlyIncome, salesIncome, selected, shopIncome } from '../records/ledger/income';
import { memberRewards, rewardRefunds } from '../records/ledger/memberRewards';
import { movementsOf } from '../records/ledger/movements';
import { sellersStatusOf } from '../records/ledger/shopLedger';
import { monthOf } from '../records/months';
import { beginningOf } from '../records/wallClock';
import { member } from '../session';

/** The first four signs choose, the fifth says whether it is settled. */
const PARTS: Part[] = ['goods', 'own', 'contribution', 'reward'];

const flags: Reader<string> = (value, name) => {
  const signs = nonEmptyText(value, name);
  if (!/^[01]{5}0$/.test(signs)) throw new HttpError(400, `${name} should be six flags: ${signs}`);
  return signs;
};

const dayStart = (day?: string) => (day ? beginningOf(day) : undefined);

const BILLS = {
  ...PAGE,
  type: optional(oneOf(2)),
  startAt: optional(text),
  endAt: optional(text),
  typeStr: flags,
  source: optional(oneOf(2)),
};

/** The shop's own goods. */
const OWN_ACCOUNT = 2;
const PARTNER_SHOP = 3;
const PAID_OUT = 3;

/** The same reward in the words of the seller's calls. */
const asSellersReward = (row: MemberReward): SettleMemberReward => {
  const { userName, commission, commissionStatus = 0, status, refundStatus, afterSaleId } = row;
  const isTakenBack = afterSaleId !== undefined && refundStatus === 1;
  return {
    userName: userName ?? '',
    reward: commission ?? 0,
    settleStatus: isTakenBack ? PAID_OUT : sellersStatusOf({ status: commissionStatus }),
    isReward: status,
    refundType: refundStatus,
    afterSaleId,
    registedAt: row.registedAt ?? 0,
    orderId: row.orderId,
  };
};

/** What people in the sales network earn, and how their money moves. */
export function incomeCalls(app: FastifyInstance) {
  app.get('/api/quorvel/share/orders/statistics', (request) => {
    const { month } = fields(request.query, { month: optional(calendarMonth) });
    const person = member(request);
    return month ? monthlyIncome(app.state, person, month) : salesIncome(app.state, person);
  });

  app.get('/api/quorvel/settle/statistic', (request) => shopIncome(app.state, member(request)));

  const now = () => app.state.now();

  const bills = (request: FastifyRequest, isPayers: boolean) => {
    const { typeStr, startAt, endAt, type, ...page } = fields(request.query, BILLS);
    const { id } = member(request);
    // A month's bill tells what has happened, the list behind an estimate all of it. That one names no page size.
    const isBill = isPayers ? page.pageSize !== undefined : type === 2;
    const until = dayStart(endAt);
    const chosen = PARTS.filter((_, place) => typeStr[place] === '1');
    const earnings = selected(
      earningsOfAll(app.state).filter((one) => (isPayers ? one.payerId : one.personId) === id),
      {
        parts: isPayers ? ['promoter'] : chosen,
        from: dayStart(startAt),
        until: isBill && until ? Math.min(until, now()) : until,
        isSettled: typeStr[4] === '1',
      },
    );
    return pageOf(
      earnings
        .map((earning) => settlementBill(app.state, earning, isPayers))
        .sort((one, other) => (other.createdAt ?? 0) - (one.createdAt ?? 0)),
      page,
    );
  };
  app.get('/api/quorvel/o2o/settle/new/paging', (request) => bills(request, false));
  app.get('/api/quorvel/o2o/settle/new/payCommision/paging', (request) => bills(request, true));

  const flows = (request: FastifyRequest, parts: Part[]) => {
    const { happenedAtStart, happenedAtEnd, flowTypes, ...page } = fields(request.query, {
      ...PAGE,
      happenedAtStart: nonEmptyText,
      happenedAtEnd: nonEmptyText,
      flowTypes: optional(idList),
      accountGoal: optional(oneOf(OWN_ACCOUNT)),
    });
    const period = {
      from: beginningOf(happenedAtStart),
      until: Math.min(beginningOf(happenedAtEnd), now()),
    };
    // Only the whole bill holds what promoters brought in.
    const chosen = flowTypes ? parts.filter((part) => part !== 'contribution') : parts;
    const all = shopFlows(app.state, member(request).id, { parts: chosen, ...period, isSettled: true });
    return pageOf(
      all.filter(({ flowType = 0 }) => !flowTypes || flowTypes.includes(flowType)),
      page,
    );
  };
  app.get('/api/quorvel/settle/rebate/flow/paging', (request) =>
    flows(request, ['own', 'contribution', 'reward']),
  );
  app.get('/api/quorvel/settle/flow/paging', (request) => flows(request, ['goods']));

  const shopRewards = (request: FastifyRequest, rowsOf: typeof memberRewards) => {
    const { currentTab, refererType, pull, ...page } = fields(request.query, {
      ...PAGE,
      currentTab: optional(oneOf(0, 1)),
      refererType: oneOf(PARTNER_SHOP),
      pull: flag,
    });
    return pageOf(rowsOf(app.state, member(request)).map(asSellersReward), page);
  };
  app.get('/api/quorvel/settle/member/reward/paging', (request) => shopRewards(request, memberRewards));
  app.get('/api/quorvel/settle/member/reward/refund/paging', (request) =>
    shopRewards(request, rewardRefunds),
  );

  /** Of one month: what came in, with its tax, or what was taken out. */
  app.get('/api/quorvel/Wallet/Log/paging', (request) => {
    const asked = fields(request.query, { ...PAGE, type: oneOf(1, 2), happenedAtStart: nonEmptyText });
    const month = asked.happenedAtStart.slice(0, 7);
    const moved = movementsOf(app.state, member(request).id, 'money').filter(
      ({ at, why }) => monthOf(at) === month && (why.kind === 'withdrawal') === (asked.type === 2),
    );
    const { data, ...counted } = pageOf(moved, asked);
    return { ...counted, data: data.map(walletBill) };
  });
}
