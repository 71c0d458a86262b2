import Fastify, { type FastifyInstance } from 'fastify';
import { control } from './control';
import { HttpError } from './httpError';
import { playing } from './play';
import { accountCalls } from './routes/account';
import { activityCalls } from './routes/activities';
import { addressCalls } from './routes/addresses';
import { afterSaleCalls } from './routes/afterSales';
import { articleCalls } from './routes/articles';
import { bankCardCalls } from './routes/bankCards';
import { browsingCalls } from './routes/browsing';
import { cardCodeCalls } from './routes/cardCodes';
import { cardPaymentCalls } from './routes/cardPayment';
import { cartCalls } from './routes/cart';
import { checkoutCalls } from './routes/checkout';
import { commissionCalls } from './routes/commissions';
import { couponCalls } from './routes/coupons';
import { designCalls } from './routes/designs';
import { exchangeCalls } from './routes/exchanges';
import { feedbackCalls } from './routes/feedback';
import { finalPaymentCalls } from './routes/finalPayments';
import { flashSaleCalls } from './routes/flashSales';
import { gatewayCalls } from './routes/gateway';
import { heldCouponCalls } from './routes/heldCoupons';
import { incomeCalls } from './routes/income';
import { invoiceCalls } from './routes/invoices';
import { itemCalls } from './routes/items';
import { loginCalls } from './routes/login';
import { lotteryCalls } from './routes/lotteries';
import { materialCalls } from './routes/materials';
import { membershipCalls } from './routes/membership';
import { merchantCalls } from './routes/merchants';
import { messageCalls } from './routes/messages';
import { orderCalls } from './routes/orders';
import { ownReviewCalls } from './routes/ownReviews';
import { paymentCalls } from './routes/payment';
import { pictureCalls } from './routes/pictures';
import { pricingCalls } from './routes/pricing';
import { promoterCalls } from './routes/promoters';
import { promotionCalls } from './routes/promotions';
import { regionCalls } from './routes/regions';
import { registrationCalls } from './routes/registration';
import { reminderCalls } from './routes/reminders';
import { reportCalls } from './routes/reports';
import { reviewCalls } from './routes/reviews';
import { salesCalls } from './routes/sales';
import { searchCalls } from './routes/search';
import { settingCalls } from './routes/settings';
import { sharingCalls } from './routes/sharing';
import { shopCalls } from './routes/shops';
import { systemCalls } from './routes/system';
import { trackingCalls } from './routes/tracking';
import { uploadCalls } from './routes/uploads';
import { verificationCalls } from './routes/verification';
import { walletCalls } from './routes/wallet';
import { websiteCalls } from './routes/website';
import { demandToken, inAppBranch, withoutPartnerShop } from './session';
import { passToBundler, sendNotFound, serveBuild } from './site';
import { createState, type MallState } from './state';

declare module 'fastify' {
  interface FastifyInstance {
    readonly state: MallState;
  }
}

const FAMILIES = [
  systemCalls,
  loginCalls,
  accountCalls,
  verificationCalls,
  registrationCalls,
  settingCalls,
  uploadCalls,
  activityCalls,
  addressCalls,
  merchantCalls,
  shopCalls,
  regionCalls,
  searchCalls,
  itemCalls,
  promotionCalls,
  couponCalls,
  heldCouponCalls,
  reportCalls,
  reviewCalls,
  reminderCalls,
  browsingCalls,
  cartCalls,
  checkoutCalls,
  pricingCalls,
  finalPaymentCalls,
  paymentCalls,
  cardPaymentCalls,
  gatewayCalls,
  incomeCalls,
  commissionCalls,
  invoiceCalls,
  orderCalls,
  afterSaleCalls,
  salesCalls,
  trackingCalls,
  cardCodeCalls,
  exchangeCalls,
  membershipCalls,
  walletCalls,
  bankCardCalls,
  promoterCalls,
  ownReviewCalls,
  pictureCalls,
  sharingCalls,
  designCalls,
  flashSaleCalls,
  feedbackCalls,
  messageCalls,
  lotteryCalls,
  articleCalls,
  materialCalls,
  websiteCalls,
];

interface MallOptions {
  appDir?: string;
  bundler?: string;
  /** The clock of the machine that it runs on. */
  machine?: () => number;
}

export function createMall({ appDir, bundler, machine }: MallOptions = {}): FastifyInstance {
  const app = Fastify({
    rewriteUrl: (request) => inAppBranch(withoutPartnerShop(request)),
    bodyLimit: 50 * 1024 * 1024,
    forceCloseConnections: true,
  });
  let state = createState(machine);
  app.decorate('state', { getter: () => state });

  // A call without an answer answers with an empty body; left alone it would hang.
  app.addHook('onRoute', (route) => {
    const { handler } = route;
    route.handler = async function answer(request, reply) {
      return (await handler.call(this, request, reply)) ?? '';
    };
  });
  readBodies(app);
  app.setErrorHandler((error, _request, reply) => {
    const isRefusal = error instanceof HttpError;
    const status = isRefusal ? error.status : ((error as { statusCode?: number }).statusCode ?? 500);
    if (status >= 500 && !isRefusal) console.error(error);
    return reply.code(status).send({ message: (error as Error).message, status });
  });
  app.setNotFoundHandler(appDir && !bundler ? serveBuild(appDir) : sendNotFound);

  control(app, () => {
    state = createState(machine);
  });
  playing(app);
  demandToken(app);
  for (const family of FAMILIES) family(app);

  if (bundler) passToBundler(app, bundler);
  return app;
}

function readBodies(app: FastifyInstance) {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => {
      if (!body) return undefined;
      try {
        return JSON.parse(body);
      } catch {
        throw new HttpError(400, 'the body is not JSON');
      }
    },
  );
  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => Object.fromEntries(new URLSearchParams(body)),
  );
  app.addContentTypeParser('*', { parseAs: 'buffer' }, async (_request: unknown, body: Buffer) => body);
}
