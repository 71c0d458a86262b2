/*
 * Offers feedback categories and checks submitted forms. One list serves both routes, so a
 * category added to it is offered and accepted alike. A valid form is answered with the user's ID.
 */
import type { FastifyInstance } from 'fastify';
import { anything, nonEmptyText, oneOf, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

const CATEGORIES = ['功能建议', '商品问题', '订单与配送', '售后服务', '账号与安全', '其他'];

export function feedbackRoutes(app: FastifyInstance) {
  app.get('/api/feedback/category', () => CATEGORIES);
  app.post('/api/feedback', (request) => {
    parseFields(request.body, {
      category: oneOf(...CATEGORIES),
      context: nonEmptyText,
      contactInfo: nonEmptyText,
      name: text,
      images: anything,
    });
    return requireUser(request).id;
  });
}
