/*
 * Joins the endpoint tables into one record and applies the matching transform to a response. If
 * two tables share a key, the one spread later wins.
 */
import { accounts } from './accounts';
import { catalogue } from './catalogue';
import { cmsPages } from './designs';
import { earnings } from './earnings';
import { members } from './members';
import { orders } from './orders';
import { promotions } from './promotions';
import { reading } from './reading';
import { reports } from './reports';
import { sales } from './sales';
import type { Transform } from './say';
import { shops } from './shops';

/** What the terse mall says of each call. */
export const CALLS: Record<string, Transform> = {
  ...catalogue,
  ...promotions,
  ...orders,
  ...sales,
  ...earnings,
  ...accounts,
  ...members,
  ...reading,
  ...shops,
  ...reports,
  ...cmsPages,
};

/**
 * `call` must equal a key, placeholders included, as in `GET /api/quorvel/article/:id`. Without an
 * entry the value is returned unchanged.
 */
export const toMinimalResponse = (value: unknown, call: string) => (CALLS[call] ? CALLS[call](value) : value);
