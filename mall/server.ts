import Fastify, { type FastifyInstance } from 'fastify';
import { accountCalls } from './calls/account';
import { activityCalls } from './calls/activities';
import { addressCalls } from './calls/addresses';
import { afterSaleCalls } from './calls/afterSales';
import { articleCalls } from './calls/articles';
import { bankCardCalls } from './calls/bankCards';
import { browsingCalls } from './calls/browsing';
import { cardCodeCalls } from './calls/cardCodes';
import { cardPaymentCalls } from './calls/cardPayment';
import { cartCalls } from './calls/cart';
import { checkoutCalls } from './calls/checkout';
import { commissionCalls } from './calls/commissions';
import { couponCalls } from './calls/coupons';
import { designCalls } from './calls/designs';
import { exchangeCalls } from './calls/exchanges';
import { feedbackCalls } from './calls/feedback';
import { finalPaymentCalls } from './calls/finalPayments';
import { flashSaleCalls } from './calls/flashSales';
import { gatewayCalls } from './calls/gateway';
import { heldCouponCalls } from './calls/heldCoupons';
import { incomeCalls } from './calls/income';
import { invoiceCalls } from './calls/invoices';
import { itemCalls } from './calls/items';
import { loginCalls } from './calls/login';
import { lotteryCalls } from './calls/lotteries';
import { materialCalls } from './calls/materials';
import { membershipCalls } from './calls/membership';
import { merchantCalls } from './calls/merchants';
import { messageCalls } from './calls/messages';
import { orderCalls } from './calls/orders';
import { ownReviewCalls } from './calls/ownReviews';
import { paymentCalls } from './calls/payment';
import { pictureCalls } from './calls/pictures';
import { pricingCalls } from './calls/pricing';
import { promoterCalls } from './calls/promoters';
import { promotionCalls } from './calls/promotions';
import { regionCalls } from './calls/regions';
import { registrationCalls } from './calls/registration';
import { reminderCalls } from './calls/reminders';
import { reportCalls } from './calls/reports';
import { reviewCalls } from './calls/reviews';
import { salesCalls } from './calls/sales';
import { searchCalls } from './calls/search';
import { settingCalls } from './calls/settings';
import { sharingCalls } from './calls/sharing';
import { shopCalls } from './calls/shops';
import { systemCalls } from './calls/system';
import { trackingCalls } from './calls/tracking';
import { uploadCalls } from './calls/uploads';
import { verificationCalls } from './calls/verification';
import { walletCalls } from './calls/wallet';
import { websiteCalls } from './calls/website';
import { control } from './control';
import { playing } from './play';
import { Refusal } from './refusal';
import { demandToken, inAppBranch, withoutPartnerShop } from './session';
import { passToBundler, serveBuild, unknown } from './site';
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
    const isRefusal = error instanceof Refusal;
    const status = isRefusal ? error.status : ((error as { statusCode?: number }).statusCode ?? 500);
    if (status >= 500 && !isRefusal) console.error(error);
    return reply.code(status).send({ message: (error as Error).message, status });
  });
  app.setNotFoundHandler(appDir && !bundler ? serveBuild(appDir) : unknown);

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
        throw new Refusal(400, 'the body is not JSON');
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
