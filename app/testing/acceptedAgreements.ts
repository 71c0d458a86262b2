import type { StoreKey } from 'app/core/storage/deviceStore';
import type { FastifyInstance } from 'fastify';

/**
 * The stored values of a user who has accepted all agreements. Without them, a test would first have to close the
 * dialogs.
 */
export async function acceptedAgreements(
  server: FastifyInstance,
): Promise<Partial<Record<StoreKey, unknown>>> {
  const effects = await server.inject('/api/quorvel/shop/agreements/effect?paramsTypes=3,4,5,6');
  const entries = effects.statusCode === 200 ? effects.json<{ take_effect_date: number }[]>() : [];
  return {
    useNetworkAgree: 'true',
    isShowHomeAgreement: true,
    isNotFirstLogin: true,
    localOverdueTimes: entries.map((entry) => entry.take_effect_date).filter((date) => date < Date.now()),
  };
}
