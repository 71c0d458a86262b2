import type { FastifyInstance } from 'fastify';
import { fields, filled, optional, text } from '../fields';

/** What the operators set, each value a text as their console stores it. */
const CONFIG: Record<string, string> = {
  'pay.mockpay.enable': 'true',
  'app.bottom.setting': JSON.stringify({ img: '', name: '', url: '' }),
  'app.pre.word': JSON.stringify({ preWord: '对开门冰箱 焕新补贴', preWordUrl: '' }),
  'app.version.setting': JSON.stringify({ version: '5.3.0', desc: '', apk: '', last: '' }),
  'member.point.enable': 'true',
  'member.point.shop.domain': 'points.yaocen.example',
  'app.weixin.share': JSON.stringify({ title: '曜岑商城', img: '', subtitle: '好家电，懂生活' }),
  'app.startup.img': '',
  'app.ldap.signage2': JSON.stringify({ img: '' }),
  'app.poster.bg': '',
  'promotions-name-for-cart': '',
  'promotions-for-cart': '',
  'app.login.guide': JSON.stringify({ img: '' }),
  'app.evaluation.setting': JSON.stringify({ img: '', evaluationUrl: '' }),
  'o2o.limit.enable': 'false',
  'o2o.seller.limit.enable': 'false',
  'purchase.limit.quantity': '5',
};

export function systemCalls(app: FastifyInstance) {
  app.get('/api/system/time-millis', () => Date.now());

  app.get('/api/app/config', (request) => {
    const { keys } = fields(request.query, { keys: filled });
    const known = keys.split(',').filter((key) => key in CONFIG);
    return Object.fromEntries(known.map((key) => [key, { value: CONFIG[key] }]));
  });

  app.get('/api/cohesive/system/data/acquisition/acquire', (request) => {
    fields(request.query, { deviceId: text, currentVersion: optional(text) });
    return '';
  });
}
