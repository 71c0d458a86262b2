import type { FastifyInstance, FastifyRequest } from 'fastify';
import { anything, fields, flag, idList, integer, nonEmptyText, oneOf, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { codePicture } from '../pictures/address';
import { handOut } from '../pictures/handOut';
import { drawQrCode } from '../pictures/marks';
import { posterOf } from '../records/posters';
import { isInPartnerShop } from '../session';

const SERVICE_GROUPS = { sales: 398721, afterSales: 398722 };

/** Agreements, posters and their codes, and what the service chat asks for. */
export function sharingCalls(app: FastifyInstance) {
  app.get('/api/quorvel/shop/agreements', (request) => {
    const { type } = fields(request.query, { type: integer });
    const agreement = app.state.agreements[type];
    if (!agreement) throw new HttpError(404, '协议不存在');
    return { agreementName: agreement.agreementName, contentText: agreement.contentText };
  });

  app.get('/api/quorvel/shop/agreements/effect', (request) => {
    const { paramsTypes } = fields(request.query, { paramsTypes: idList });
    return paramsTypes.map((type) => ({ take_effect_date: app.state.agreements[type]?.take_effect_date }));
  });

  const poster = (request: FastifyRequest) => {
    const { type } = fields(request.query, { shopId: optional(integer), type: oneOf(1, 2, 3) });
    return { setting: JSON.stringify(posterOf(type, isInPartnerShop(request))) };
  };
  app.get('/wechat/api/poster/publish', poster);
  app.get('/wechat/api/poster/get/:id', poster);

  app.get('/api/quorvel/share/qrcode', (request, reply) => {
    const { url } = fields(request.query, { size: integer, url: text });
    return handOut(request, reply, drawQrCode(url || '曜岑商城'));
  });

  /** The mini-program code of a shop; the answer is the picture's address. */
  app.post('/api/quorvel/wechat/applet/wxacode', (request) => {
    const { scene, page } = fields(request.body, {
      scene: nonEmptyText,
      page: nonEmptyText,
      width: integer,
      autoColor: flag,
      lineColor: anything,
      isHyaline: flag,
    });
    return codePicture(`${page}?${scene}`);
  });

  app.get('/api/qiyu/item/group', (request) => {
    fields(request.query, { itemId: nonEmptyText });
    return SERVICE_GROUPS.sales;
  });
}
