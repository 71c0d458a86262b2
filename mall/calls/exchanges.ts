/*
 * Creates an exchange order for one sku and answers its id. The receiver is looked up under the
 * member's own id first, so that `exchange` gets an address and not merely the number sent.
 */
import type { FastifyInstance } from 'fastify';
import { fields, optional, whole } from '../fields';
import { addressById } from '../records/addresses';
import { exchange } from '../records/book/exchanging';
import { member } from '../session';

export function exchangeCalls(app: FastifyInstance) {
  app.post('/api/quorvel/exchange/orders/integral/create', (request) => {
    const { id } = member(request);
    const { skuId, certificateId, receiverInfoId } = fields(request.body, {
      skuId: whole,
      certificateId: optional(whole),
      receiverInfoId: whole,
    });
    const receiver = addressById(app.state.addresses, id, receiverInfoId);
    return exchange(app.state, id, skuId, receiver, certificateId).id;
  });
}
