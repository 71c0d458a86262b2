/*
 * Assembles the local backend: one Fastify app with its state, body parsers, error replies and
 * routes. A request first has its URL rewritten to the form the routes use, then passes the CSRF
 * check and reaches a handler, which reads the shared state through `app.state`. Thrown errors
 * become a JSON message with a status. URLs without a route go to the built app, the bundler or a
 * 404, depending on the options. The hook that wraps handlers must be added before the routes are
 * registered.
 */
import Fastify, { type FastifyInstance } from 'fastify';
import { HttpError } from './httpError';
import { accountRoutes } from './routes/account';
import { addressRoutes } from './routes/addresses';
import { afterSaleRoutes } from './routes/afterSales';
import { articleRoutes } from './routes/articles';
import { bankCardRoutes } from './routes/bankCards';
import { browsingHistoryRoutes } from './routes/browsingHistory';
import { buyerReviewRoutes } from './routes/buyerReviews';
import { cardCodeRoutes } from './routes/cardCodes';
import { cardPaymentRoutes } from './routes/cardPayment';
import { cartRoutes } from './routes/cart';
import { checkoutRoutes } from './routes/checkout';
import { cmsPageRoutes } from './routes/cmsPages';
import { commissionRoutes } from './routes/commissions';
import { couponRoutes } from './routes/coupons';
import { exchangeRoutes } from './routes/exchanges';
import { feedbackRoutes } from './routes/feedback';
import { finalPaymentRoutes } from './routes/finalPayments';
import { flashSaleRoutes } from './routes/flashSales';
import { imageRoutes } from './routes/images';
import { incomeRoutes } from './routes/income';
import { invoiceRoutes } from './routes/invoices';
import { itemReviewRoutes } from './routes/itemReviews';
import { itemRoutes } from './routes/items';
import { joinedPromotionRoutes } from './routes/joinedPromotions';
import { legacyWebsiteRoutes } from './routes/legacyWebsite';
import { loginRoutes } from './routes/login';
import { lotteryRoutes } from './routes/lotteries';
import { materialRoutes } from './routes/materials';
import { membershipRoutes } from './routes/membership';
import { messageRoutes } from './routes/messages';
import { orderRoutes } from './routes/orders';
import { paymentGatewayRoutes } from './routes/paymentGateway';
import { paymentRoutes } from './routes/payments';
import { pricingRoutes } from './routes/pricing';
import { promoterRoutes } from './routes/promoters';
import { promotionRoutes } from './routes/promotions';
import { regionRoutes } from './routes/regions';
import { registrationRoutes } from './routes/registration';
import { reminderRoutes } from './routes/reminders';
import { reportRoutes } from './routes/reports';
import { searchRoutes } from './routes/search';
import { sellerOnboardingRoutes } from './routes/sellerOnboarding';
import { sellerOrderRoutes } from './routes/sellerOrders';
import { sharingRoutes } from './routes/sharing';
import { shopRoutes } from './routes/shops';
import { systemRoutes } from './routes/system';
import { trackingRoutes } from './routes/tracking';
import { uploadRoutes } from './routes/uploads';
import { userCouponRoutes } from './routes/userCoupons';
import { userSettingRoutes } from './routes/userSettings';
import { verificationCodeRoutes } from './routes/verificationCodes';
import { walletRoutes } from './routes/wallet';
import { proxyToBundler, sendNotFound, serveBuild } from './serveWebApp';
import { requireCsrfToken, rewritePartnerShopUrl, rewriteWebAccountUrl } from './session';
import { registerSimulatedEvents } from './simulatedEvents';
import { type BackendState, createState } from './state';
import { registerTestControls } from './testControls';

/**
 * Only declares the type. The value comes from the getter that `createBackend` installs, and it is
 * readonly because a reset replaces the state there.
 */
declare module 'fastify' {
  interface FastifyInstance {
    readonly state: BackendState;
  }
}

/**
 * Fastify picks a route by how specific its URL is, not by registration order, so the order of
 * this list doesn't decide which one answers. Two routes with the same method and URL make the
 * start fail.
 */
const ROUTES = [
  systemRoutes,
  loginRoutes,
  accountRoutes,
  verificationCodeRoutes,
  registrationRoutes,
  userSettingRoutes,
  uploadRoutes,
  joinedPromotionRoutes,
  addressRoutes,
  sellerOnboardingRoutes,
  shopRoutes,
  regionRoutes,
  searchRoutes,
  itemRoutes,
  promotionRoutes,
  couponRoutes,
  userCouponRoutes,
  reportRoutes,
  itemReviewRoutes,
  reminderRoutes,
  browsingHistoryRoutes,
  cartRoutes,
  checkoutRoutes,
  pricingRoutes,
  finalPaymentRoutes,
  paymentRoutes,
  cardPaymentRoutes,
  paymentGatewayRoutes,
  incomeRoutes,
  commissionRoutes,
  invoiceRoutes,
  orderRoutes,
  afterSaleRoutes,
  sellerOrderRoutes,
  trackingRoutes,
  cardCodeRoutes,
  exchangeRoutes,
  membershipRoutes,
  walletRoutes,
  bankCardRoutes,
  promoterRoutes,
  buyerReviewRoutes,
  imageRoutes,
  sharingRoutes,
  cmsPageRoutes,
  flashSaleRoutes,
  feedbackRoutes,
  messageRoutes,
  lotteryRoutes,
  articleRoutes,
  materialRoutes,
  legacyWebsiteRoutes,
];

/**
 * Without `appDir` and `bundler`, the backend serves no app. If both are given, the bundler wins.
 */
interface BackendOptions {
  appDir?: string;
  bundler?: string;
  /** Replaces this machine's clock, so that tests can start at a certain time. */
  machine?: () => number;
}

export function createBackend({ appDir, bundler, machine }: BackendOptions = {}): FastifyInstance {
  const app = Fastify({
    // Runs before routing. '/api/usercenter/x/o2o?shopId=57' first becomes '/api/usercenter/x?',
    // with 57 moved to a header, and then '/api/usercenter/mobile/x?'.
    rewriteUrl: (request) => rewriteWebAccountUrl(rewritePartnerShopUrl(request)),
    bodyLimit: 50 * 1024 * 1024,
    forceCloseConnections: true,
  });
  let state = createState(machine);
  // A getter, because a reset assigns a new object to `state`. Code that keeps the object from an
  // earlier read, for example in a constant while routes are registered, would go on using the old
  // data.
  app.decorate('state', { getter: () => state });

  // Send an empty body if a handler returns undefined. Otherwise Fastify would never respond.
  app.addHook('onRoute', (route) => {
    // Taken out before `route.handler` is overwritten, or the wrapper would call itself.
    const { handler } = route;
    route.handler = async function handleWithBody(request, reply) {
      // `??` replaces just null and undefined, so results such as false or 0 are kept. `this` is
      // passed on because Fastify binds it to the instance.
      return (await handler.call(this, request, reply)) ?? '';
    };
  });
  registerBodyParsers(app);
  app.setErrorHandler((error, _request, reply) => {
    const isRefusal = error instanceof HttpError;
    // An `HttpError` brings its own status and Fastify's errors carry a `statusCode`, such as 413
    // for a body above `bodyLimit`. Anything else, such as a TypeError in a handler, is a 500.
    const status = isRefusal ? error.status : ((error as { statusCode?: number }).statusCode ?? 500);
    if (status >= 500 && !isRefusal) console.error(error);
    return reply.code(status).send({ message: (error as Error).message, status });
  });
  // As the not-found handler, the built app is asked only after no route has matched. With a
  // bundler, `proxyToBundler` takes those requests earlier, and just unknown backend paths end
  // here.
  app.setNotFoundHandler(appDir && !bundler ? serveBuild(appDir) : sendNotFound);

  registerTestControls(app, () => {
    // The new state uses the same `machine` clock as the first one.
    state = createState(machine);
  });
  registerSimulatedEvents(app);
  requireCsrfToken(app);
  for (const family of ROUTES) family(app);

  if (bundler) proxyToBundler(app, bundler);
  return app;
}

function registerBodyParsers(app: FastifyInstance) {
  // Removes Fastify's own JSON and plain text parsers, so text/plain also falls to the '*' parser
  // and arrives as a Buffer.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => {
      // Fastify's own parser would refuse an empty body sent as JSON. Here the handler gets
      // undefined.
      if (!body) return undefined;
      try {
        return JSON.parse(body);
      } catch {
        // Thrown as an `HttpError`, so the client gets a 400. A plain SyntaxError has no status
        // and would be reported as a 500.
        throw new HttpError(400, 'the request body is not valid JSON');
      }
    },
  );
  // The values stay strings, so 'amount=30' gives `{ amount: '30' }`. If a name is repeated, the
  // last value wins.
  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => Object.fromEntries(new URLSearchParams(body)),
  );
  // Takes every type not listed above, such as multipart/form-data, and leaves the bytes to the
  // handler.
  app.addContentTypeParser('*', { parseAs: 'buffer' }, async (_request: unknown, body: Buffer) => body);
}
