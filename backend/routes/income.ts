/*
 * Reports what the signed-in person earns or pays: totals, settlement lists, shop bills, member
 * rewards and wallet transactions. Routes with the same query share `bills`, `flows` or
 * `shopRewards`, and an argument tells the variants apart. Each of these helpers parses the query,
 * takes the person from the session, collects that person's entries and returns one page of them.
 * Filters run before paging, so that the page counts refer to the matching entries.
 */
import type { MemberReward } from 'app/domain/commission';
import type { SettleMemberReward } from 'app/domain/sellerOrder';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { parseDate } from '../domain/beijingTime';
import { toSettlementBill, toWalletBill } from '../domain/commissions/bills';
import { type EarningKind, getAllEarnings } from '../domain/commissions/earnings';
import {
  filterEarnings,
  getMonthlyIncome,
  getSellerIncome,
  getShopIncome,
} from '../domain/commissions/income';
import { getMemberRewards, getRewardRefunds } from '../domain/commissions/memberRewards';
import { getShopBills } from '../domain/commissions/shopBills';
import { toSellerStatus } from '../domain/commissions/shopCommissions';
import { toMonth } from '../domain/months';
import { getTransactions } from '../domain/wallet/transactionHistory';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import {
  calendarMonth,
  type FieldParser,
  flag,
  idList,
  nonEmptyText,
  oneOf,
  optional,
  parseFields,
  text,
} from '../parseFields';
import { requireUser } from '../session';

/**
 * `typeStr` consists of flags, such as "111110". The first four select these kinds of earnings, the fifth selects
 * settled ones.
 */
const EARNING_KINDS: EarningKind[] = ['goods', 'own', 'contribution', 'reward'];

/**
 * Checks the whole string at once, so that `bills` can index it without testing its length:
 * "101010" passes, while "10101" and "101011" are refused.
 */
const flags: FieldParser<string> = (value, name) => {
  const digits = nonEmptyText(value, name);
  if (!/^[01]{5}0$/.test(digits))
    throw new HttpError(400, `"${name}" must be five flags (0 or 1) followed by a 0, not ${digits}`);
  return digits;
};

/**
 * Passes a missing day on as undefined, so that an optional bound stays optional.
 */
const dayStart = (day?: string) => (day ? parseDate(day) : undefined);

const BILLS = {
  ...PAGE_FIELDS,
  type: optional(oneOf(2)),
  startAt: optional(text),
  endAt: optional(text),
  typeStr: flags,
  source: optional(oneOf(2)),
};

/** `accountGoal` of bills for the shop's own items. */
const OWN_ACCOUNT = 2;
const PARTNER_SHOP = 3;
/**
 * A value of `settleStatus`. It equals `PARTNER_SHOP`, which is a value of `refererType`, so the
 * two must not be merged.
 */
const PAID_OUT = 3;

/** Converts a reward to the field names of the seller endpoints. */
const toSellerReward = (row: MemberReward): SettleMemberReward => {
  // A reward without a commission status is treated as status 0.
  const { userName, commission, commissionStatus = 0, status, refundStatus, afterSaleId } = row;
  // Both conditions are needed. Such a reward is reported as `PAID_OUT`, whatever its commission
  // status says.
  const isTakenBack = afterSaleId !== undefined && refundStatus === 1;
  return {
    userName: userName ?? '',
    reward: commission ?? 0,
    settleStatus: isTakenBack ? PAID_OUT : toSellerStatus({ status: commissionStatus }),
    isReward: status,
    refundType: refundStatus,
    afterSaleId,
    registedAt: row.registedAt ?? 0,
    orderId: row.orderId,
  };
};

/** Earnings, bills and wallet transactions of employees, partner shops and promoters. */
export function incomeRoutes(app: FastifyInstance) {
  app.get('/api/quorvel/share/orders/statistics', (request) => {
    const { month } = parseFields(request.query, { month: optional(calendarMonth) });
    const person = requireUser(request);
    // Without a month, the answer is the overall seller income instead of the figures for one
    // month.
    return month ? getMonthlyIncome(app.state, person, month) : getSellerIncome(app.state, person);
  });

  app.get('/api/quorvel/settle/statistic', (request) => getShopIncome(app.state, requireUser(request)));

  // A function rather than a value, so that each request reads the current time and not the time
  // of registration.
  const now = () => app.state.now();

  // Lists earnings from either side: with `isPayers`, those that the person pays, otherwise those
  // that the person receives.
  const bills = (request: FastifyRequest, isPayers: boolean) => {
    const { typeStr, startAt, endAt, type, ...page } = parseFields(request.query, BILLS);
    const { id } = requireUser(request);
    // A monthly bill contains only past transactions, but the list behind an estimate contains all expected ones. The
    // app requests estimates of payers without a page size.
    const isBill = isPayers ? page.pageSize !== undefined : type === 2;
    const until = dayStart(endAt);
    // Position in the string selects the kind: "101010" gives goods and contribution, and its
    // fifth flag asks for settled earnings. For payers, this selection is replaced by the promoter
    // kind, so only the fifth flag counts.
    const selected = EARNING_KINDS.filter((_, index) => typeStr[index] === '1');
    // For a bill whose `endAt` lies ahead, the current time becomes the upper bound; an estimate
    // keeps the requested end.
    const earnings = filterEarnings(
      getAllEarnings(app.state).filter((one) => (isPayers ? one.payerId : one.personId) === id),
      {
        kinds: isPayers ? ['promoter'] : selected,
        from: dayStart(startAt),
        until: isBill && until ? Math.min(until, now()) : until,
        isSettled: typeStr[4] === '1',
      },
    );
    // Converts all earnings before paging, because the order depends on `createdAt` of the
    // finished bill. Newest come first, and bills without a date count as 0 and go last.
    return paginate(
      earnings
        .map((earning) => toSettlementBill(app.state, earning, isPayers))
        .sort((one, other) => (other.createdAt ?? 0) - (one.createdAt ?? 0)),
      page,
    );
  };
  app.get('/api/quorvel/o2o/settle/new/paging', (request) => bills(request, false));
  app.get('/api/quorvel/o2o/settle/new/payCommision/paging', (request) => bills(request, true));

  // Serves the settled shop bills for the kinds that the route names. Unlike in `bills`, both
  // dates are required here.
  const flows = (request: FastifyRequest, kinds: EarningKind[]) => {
    const { happenedAtStart, happenedAtEnd, flowTypes, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      happenedAtStart: nonEmptyText,
      happenedAtEnd: nonEmptyText,
      flowTypes: optional(idList),
      accountGoal: optional(oneOf(OWN_ACCOUNT)),
    });
    // An end date in the future is cut to the current time, so the bill covers no later
    // transactions.
    const period = {
      from: parseDate(happenedAtStart),
      until: Math.min(parseDate(happenedAtEnd), now()),
    };
    // Only the complete bill contains the commissions from sales of promoters.
    const selected = flowTypes ? kinds.filter((kind) => kind !== 'contribution') : kinds;
    const all = getShopBills(app.state, requireUser(request).id, {
      kinds: selected,
      ...period,
      isSettled: true,
    });
    // An entry without a flow type counts as type 0, so it disappears when the requested types do
    // not include 0.
    return paginate(
      all.filter(({ flowType = 0 }) => !flowTypes || flowTypes.includes(flowType)),
      page,
    );
  };
  app.get('/api/quorvel/settle/rebate/flow/paging', (request) =>
    flows(request, ['own', 'contribution', 'reward']),
  );
  app.get('/api/quorvel/settle/flow/paging', (request) => flows(request, ['goods']));

  // The two routes differ only in `rowsOf`, the function that fetches the rows. Both kinds of rows
  // go through `toSellerReward`.
  const shopRewards = (request: FastifyRequest, rowsOf: typeof getMemberRewards) => {
    // The first three fields are taken out so that `page` holds just the paging fields.
    const { currentTab, refererType, pull, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      currentTab: optional(oneOf(0, 1)),
      refererType: oneOf(PARTNER_SHOP),
      pull: flag,
    });
    return paginate(rowsOf(app.state, requireUser(request)).map(toSellerReward), page);
  };
  app.get('/api/quorvel/settle/member/reward/paging', (request) => shopRewards(request, getMemberRewards));
  app.get('/api/quorvel/settle/member/reward/refund/paging', (request) =>
    shopRewards(request, getRewardRefunds),
  );

  /** The wallet transactions of a month: payouts and taxes (`type` 1) or withdrawals (2). */
  app.get('/api/quorvel/Wallet/Log/paging', (request) => {
    const query = parseFields(request.query, {
      ...PAGE_FIELDS,
      type: oneOf(1, 2),
      happenedAtStart: nonEmptyText,
    });
    // Keeps the year and month, so "2025-03-01" becomes "2025-03" and selects the whole month,
    // whatever the day. `toMonth` must produce the same form.
    const month = query.happenedAtStart.slice(0, 7);
    // Compares two booleans: type 2 keeps withdrawals, type 1 keeps every other reason.
    const moved = getTransactions(app.state, requireUser(request).id, 'money').filter(
      ({ happenedAt, reason }) =>
        toMonth(happenedAt) === month && (reason.kind === 'withdrawal') === (query.type === 2),
    );
    // Converts after paging, so only the rows of the requested page become bills.
    const { data, ...counted } = paginate(moved, query);
    return { ...counted, data: data.map(toWalletBill) };
  });
}
