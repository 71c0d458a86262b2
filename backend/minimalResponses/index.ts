import { accounts } from './accounts';
import { articlesAndMaterials } from './articlesAndMaterials';
import { catalog } from './catalog';
import { cmsPages } from './cmsPages';
import { earnings } from './earnings';
import { members } from './members';
import { orders } from './orders';
import { promotions } from './promotions';
import { reports } from './reports';
import { sellerOrders } from './sellerOrders';
import { shops } from './shops';
import type { Transform } from './transforms';

/**
 * Converts the response of each endpoint to a minimal one. The keys are method and route pattern, such as `GET
 * /api/item/:id`.
 */
export const MINIMAL_RESPONSES: Record<string, Transform> = {
  ...catalog,
  ...promotions,
  ...orders,
  ...sellerOrders,
  ...earnings,
  ...accounts,
  ...members,
  ...articlesAndMaterials,
  ...shops,
  ...reports,
  ...cmsPages,
};

export const toMinimalResponse = (value: unknown, call: string) =>
  MINIMAL_RESPONSES[call] ? MINIMAL_RESPONSES[call](value) : value;
