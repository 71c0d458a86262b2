/*
 * Runs lottery promotions: shows the prizes, draws one, lists the results and stores where a prize
 * is to be delivered. Each lottery keeps its draws in `wins`, newest first, and the other routes
 * read or change that list. The prize isn't random: it follows the fixed `drawSequence` of the
 * lottery, at a position given by the number of draws so far.
 */
import type { FastifyInstance } from 'fastify';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

export function lotteryRoutes(app: FastifyInstance) {
  // An unknown ID ends the request with a 404, so callers can use the result without a check.
  const findLottery = (id: number) => {
    const lottery = app.state.lotteries.find((one) => one.id === id);
    if (!lottery) throw new HttpError(404, '活动已结束');
    return lottery;
  };

  app.get('/api/quorvel/lottery-promotion/view', (request) => {
    const { prizes } = findLottery(parseFields(request.query, { promotionId: integer }).promotionId);
    return { lottery: { prizes: prizes.map(({ id, name, image }) => ({ id, name, image })) } };
  });

  app.post('/api/quorvel/lottery-promotion/:id/drawn', (request) => {
    const person = requireUser(request);
    const lottery = findLottery(parseFields(request.params, { id: integer }).id);
    // Entries without a `personId` don't count, so they can sit in `wins` without moving the
    // sequence. The count covers the draws of all users and must be taken before the new entry is
    // added.
    const drawn = lottery.wins.filter(({ personId }) => personId !== undefined).length;
    // The sequence holds indexes into `prizes` and starts over at its end. With the sequence [0,
    // 2, 1] and 4 earlier draws, 4 % 3 = 1 picks index 2, the third prize. An empty sequence would
    // leave no prize to read.
    const prize = lottery.prizes[lottery.drawSequence[drawn % lottery.drawSequence.length]];
    // Adding at the front keeps the newest draw first, which the search for a prize without an
    // address relies on. Others see only the first character of the nickname.
    lottery.wins.unshift({
      personId: person.id,
      userName: `${person.nickname.slice(0, 1)}**`,
      prizeName: prize.name ?? '谢谢惠顾',
      createdAt: app.state.now(),
      prize,
    });
    return prize;
  });

  app.get('/api/quorvel/lottery-promotion/drawn-prize-result', (request) => {
    const { promotionId, ...page } = parseFields(request.query, { ...PAGE_FIELDS, promotionId: integer });
    // Draws whose prize has a negative or missing type are left out of the public list; entries
    // without a `prize` object stay in.
    const won = findLottery(promotionId).wins.filter(({ prize }) => !prize || Number(prize.type) >= 0);
    return paginate(
      won.map(({ userName, prizeName, createdAt }) => ({ userName, prizeName, createdAt })),
      page,
    );
  });

  app.get('/api/quorvel/buyer/lottery-promotion/drawn-prize-result', (request) => {
    const { promotionId, ...page } = parseFields(request.query, { ...PAGE_FIELDS, promotionId: integer });
    const person = requireUser(request);
    // Unlike the public list, this one isn't filtered by prize type, so users see all their own
    // draws.
    const own = findLottery(promotionId).wins.filter(({ personId }) => personId === person.id);
    return paginate(
      own.map(({ prizeName, createdAt }) => ({ prizeName, createdAt })),
      page,
    );
  });

  /** Sets the delivery address of the newest physical prize that has none yet. */
  app.put('/api/lottery-promotion/:id/receiver-info', (request) => {
    const person = requireUser(request);
    const lottery = findLottery(parseFields(request.params, { id: integer }).id);
    const receiver = parseFields(request.body, {
      receiveUserName: text,
      mobile: text,
      email: text,
      detail: text,
    });
    // `find` stops at the first match, which is the newest because of the order of `wins`. After
    // an address is stored, the next call reaches the next older prize of type 0.
    const win = lottery.wins.find(
      ({ personId, prize, receiver: existing }) =>
        personId === person.id && !existing && Number(prize?.type) === 0,
    );
    if (!win) throw new HttpError(400, '没有待领取的奖品');
    // `win` is the object in the state itself, so this assignment stores the address.
    win.receiver = receiver;
    return true;
  });
}
