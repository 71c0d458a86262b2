import type { FastifyInstance } from 'fastify';
import { balanceOf, unsettledOf } from '../records/book/movements';
import { member } from '../session';

export function walletCalls(app: FastifyInstance) {
  app.get('/api/quorvel/newretail/wallet/accounts/status', (request) => {
    const wallet = app.state.wallets.get(member(request).id);
    return {
      isOpenAccountSuccess: wallet !== undefined,
      payStatus: wallet?.payPassword ? 1 : 0,
      bankStatus: !!wallet?.card,
    };
  });

  app.get('/api/quorvel/member/walletAmount', (request) => {
    const { id } = member(request);
    return {
      usableAmount: balanceOf(app.state, id, 'money'),
      unsettledAmount: unsettledOf(app.state, id),
    };
  });
}
