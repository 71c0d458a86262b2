/*
 * Changes the logged-in user's profile, password and preferences directly on the person object
 * that requireUser returns. Preferences live in `extra` as texts, so switches are stored as 'true'
 * or 'false', and a missing switch counts as on. The commission routes also require that the shop
 * belongs to the user.
 */
import type { FastifyInstance } from 'fastify';
import { isEmployee } from '../domain/accounts/people';
import { HttpError } from '../httpError';
import { flag, integer, nonEmptyText, oneOf, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

/**
 * Only these fields are copied from the request, so a body can't overwrite others such as
 * `password` or `state`.
 */
const PROFILE = ['nickname', 'realName', 'email', 'avatar', 'birthday', 'gender'] as const;

/** Endpoints to change the user's profile and account. */
export function userSettingRoutes(app: FastifyInstance) {
  app.put('/api/quorvel/user/my-profile', (request) => {
    const person = requireUser(request);
    const sent = request.body as Record<string, unknown>;
    // The comparison is strict: an id sent as the text "5" doesn't match the number 5.
    if (sent.id !== person.id) throw new HttpError(400, '"id" belongs to another user');
    // A missing or null field keeps its current value, while an empty text replaces it.
    Object.assign(person, Object.fromEntries(PROFILE.map((field) => [field, sent[field] ?? person[field]])));
    return true;
  });

  app.post('/api/quorvel/user/extra', (request) => {
    const { key, value } = parseFields(request.query, { key: oneOf('showSignType'), value: text });
    requireUser(request).extra[key] = value;
    return true;
  });

  app.post('/api/user/change_password', (request) => {
    const { oldPassword, newPassword } = parseFields(request.body, {
      oldPassword: nonEmptyText,
      newPassword: nonEmptyText,
    });
    const person = requireUser(request);
    if (person.password !== oldPassword) throw new HttpError(400, '原密码错误');
    person.password = newPassword;
    return true;
  });

  app.get('/api/quorvel/user/ldapPurchase', (request) => isEmployee(requireUser(request)));
  app.get('/api/quorvel/employee/dicount/info', (request) => ({
    quantity: 3,
    employeeDiscountEnable: requireUser(request).extra.discount !== 'false',
  }));
  app.get('/api/quorvel/employee/dicount/switch', (request) => {
    // Stored as text, which is why the info route compares with 'false' instead of testing for
    // truth.
    requireUser(request).extra.discount = String(parseFields(request.query, { enabled: flag }).enabled);
    return true;
  });

  // Returns the user's `extra` once the shop in the query proves to be theirs. Without an
  // `o2oShopId` the conversion gives NaN, which equals no id, so the answer is 403.
  const ownShop = (request: Parameters<typeof requireUser>[0]) => {
    const { extra } = requireUser(request);
    const { id } = parseFields(request.query, { id: integer });
    if (Number(extra.o2oShopId) !== id) throw new HttpError(403, '没有权限');
    return extra;
  };
  app.get(
    '/api/quorvel/o2o/shops/getShowCommission',
    (request) => ownShop(request).showCommission !== 'false',
  );
  app.put('/api/quorvel/o2o/shops/setShowCommission', (request) => {
    const extra = ownShop(request);
    // Flips the switch, as the request carries no value: 'false' becomes 'true', and 'true' or a
    // missing value becomes 'false'.
    extra.showCommission = String(extra.showCommission === 'false');
    return true;
  });
}
