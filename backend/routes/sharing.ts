/*
 * Registers routes that serve agreement texts, poster layouts, QR images and a chat group number.
 * Handlers first run the request through parseFields, then look the answer up in app.state or hand
 * the parsed values to a domain or image helper. Both poster paths share one handler.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { getPosterLayout } from '../domain/content/posterLayout';
import { HttpError } from '../httpError';
import { drawQrCode } from '../images/iconsAndDocuments';
import { getQrCodeUrl } from '../images/imageUrls';
import { sendImage } from '../images/sendImage';
import {
  anything,
  flag,
  idList,
  integer,
  nonEmptyText,
  oneOf,
  optional,
  parseFields,
  text,
} from '../parseFields';
import { isInPartnerShop } from '../session';

const SERVICE_GROUPS = { sales: 398721, afterSales: 398722 };

/** Agreements, posters with QR codes, and data for the customer service chat. */
export function sharingRoutes(app: FastifyInstance) {
  app.get('/api/quorvel/shop/agreements', (request) => {
    const { type } = parseFields(request.query, { type: integer });
    // A type without an agreement is answered with 404, not with an empty body.
    const agreement = app.state.agreements[type];
    if (!agreement) throw new HttpError(404, '协议不存在');
    return { agreementName: agreement.agreementName, contentText: agreement.contentText };
  });

  app.get('/api/quorvel/shop/agreements/effect', (request) => {
    const { paramsTypes } = parseFields(request.query, { paramsTypes: idList });
    // The answer keeps the order of the parsed types, so a client can match dates by position. An
    // unknown type still gets an entry, whose undefined date disappears in JSON: a known and an
    // unknown type give one filled object and one `{}`.
    return paramsTypes.map((type) => ({ take_effect_date: app.state.agreements[type]?.take_effect_date }));
  });

  const poster = (request: FastifyRequest) => {
    const { type } = parseFields(request.query, { shopId: optional(integer), type: oneOf(1, 2, 3) });
    // The layout is JSON text inside a JSON answer, so the client has to parse `setting` a second
    // time.
    return { setting: JSON.stringify(getPosterLayout(type, isInPartnerShop(request))) };
  };
  app.get('/wechat/api/poster/publish', poster);
  // The id in this path isn't read; `type` in the query picks the layout.
  app.get('/wechat/api/poster/get/:id', poster);

  app.get('/api/quorvel/share/qrcode', (request, reply) => {
    const { url } = parseFields(request.query, { size: integer, url: text });
    return sendImage(request, reply, drawQrCode(url || '曜岑商城'));
  });

  /** Returns the URL of an image with a shop's mini-program code. */
  app.post('/api/quorvel/wechat/applet/wxacode', (request) => {
    const { scene, page } = parseFields(request.body, {
      scene: nonEmptyText,
      page: nonEmptyText,
      width: integer,
      autoColor: flag,
      lineColor: anything,
      isHyaline: flag,
    });
    // A page "pages/item" with the scene "id=5" becomes "pages/item?id=5". The other fields are
    // checked but don't affect the URL.
    return getQrCodeUrl(`${page}?${scene}`);
  });

  app.get('/api/qiyu/item/group', (request) => {
    parseFields(request.query, { itemId: nonEmptyText });
    return SERVICE_GROUPS.sales;
  });
}
