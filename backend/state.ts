import { createClock } from './clock';
import { createAddresses } from './domain/accounts/addresses';
import { createInvoiceTitles } from './domain/accounts/invoiceTitles';
import { createPeople } from './domain/accounts/people';
import { createAppConfiguration } from './domain/appConfiguration';
import { createCatalog } from './domain/catalog/catalog';
import type { Review } from './domain/catalog/reviews';
import { createCarts } from './domain/checkout/cart';
import { createAgreements, createSellerAgreement } from './domain/content/agreements';
import { createArticles } from './domain/content/articles';
import { createCmsPages } from './domain/content/cmsPages/index';
import { createMaterials } from './domain/content/materials';
import { createMessages } from './domain/content/messages';
import { createLedger } from './domain/ledger';
import { type CardBinding, createPaymentCards } from './domain/payments/paymentCards';
import { createCampaigns } from './domain/promotions/campaigns';
import { createCoupons } from './domain/promotions/coupons';
import { createLotteries } from './domain/promotions/lotteries';
import {
  createCombinations,
  createGiftOffers,
  createPlatformOffers,
  createShopOffers,
} from './domain/promotions/offers';
import { createPastExchanges } from './domain/seedOrders/pastExchanges';
import { createPromoterAssignments } from './domain/seedOrders/randomPastOrders';
import { createTestOrders } from './domain/seedOrders/testOrders';
import { createTestSellerOrders } from './domain/seedOrders/testSellerOrders';
import { createSellerAccounts } from './domain/shops/sellerOnboarding';
import { createPartnerShops } from './domain/shops/shops';
import type { BankVerification } from './domain/wallet/bankVerification';
import { createWallets } from './domain/wallet/wallets';
import type { Session } from './session';
import type { Fault, RecordedRequest } from './testControls';

function createInitialState(machine: () => number) {
  const clock = createClock(machine);
  const now = clock.now();
  const goods = createCatalog();
  const people = createPeople(now);
  const sellerAccounts = createSellerAccounts();
  return {
    ...clock,
    startedAt: now,
    csrf: crypto.randomUUID(),
    messages: createMessages(now),
    lotteries: createLotteries(now),
    articles: createArticles(now),
    materials: createMaterials(now),
    people,
    sessions: new Map<string, Session>(),
    /** The ID of the user whose share link a visitor opened, by session cookie. */
    referers: new Map<string, number>(),
    /** Login names for which a wrong password was entered. Their next login needs a captcha. */
    loginsNeedingCaptcha: new Set<string>(),
    recordedRequests: [] as RecordedRequest[],
    faults: [] as Fault[],

    configuration: createAppConfiguration(),
    agreements: createAgreements(),
    sellerAgreement: createSellerAgreement(now),
    catalog: goods,
    campaigns: createCampaigns(goods, now),
    shopOffers: createShopOffers(now),
    platformOffers: createPlatformOffers(now),
    giftOffers: createGiftOffers(now),
    combinations: createCombinations(now),
    coupons: createCoupons(now),
    carts: createCarts(),
    /** Whether the cart's badge counts lines instead of pieces. The real server may do either. */
    isCartCountedByLine: false,
    ledger: createLedger(),
    addresses: createAddresses(now),
    invoiceTitles: createInvoiceTitles(now),
    paymentCards: createPaymentCards(),
    wallets: createWallets(people, sellerAccounts),
    partnerShops: createPartnerShops(now),
    sellerAccounts,
    /** Bank accounts that are waiting for verification, by the ID of their owner. */
    bankVerifications: new Map<number, BankVerification>(),
    /** Bank cards that are waiting for an SMS code, by the IDs of the orders to pay. */
    pendingCardBindings: new Map<string, CardBinding>(),
    /** Devices on which a user has confirmed their mobile number, so that card codes are shown there. */
    trustedDevices: new Set<string>(),
    reviews: new Map<number, Review[]>(),
    /** Recent search terms, by device. */
    recentSearches: new Map<string, string[]>(),
    uploads: new Map<string, Buffer>(),
    /** Images converted from SVG, cached by format and URL. */
    rasterizedImages: new Map<string, Promise<Buffer>>(),
    /** Set it to false to send bitmap images even to browsers that accept SVG, as the real server does. */
    canSendSvg: true,
    cmsPages: createCmsPages(goods, now),
    reminders: [] as object[],
    /** Browsing history: opened item screens, newest first. */
    itemViews: [] as { personId: number; itemId: number; at: number }[],
    /** Articles that users have read. */
    articleReads: [] as { personId: number; articleId: number }[],
    /** Marketing materials that users have opened. */
    materialReads: [] as { personId: number; materialId: number }[],
  };
}

export type BackendState = ReturnType<typeof createInitialState>;

/** Creates all data of the backend. Called at the start and at each reset. */
export function createState(machine = () => Date.now()): BackendState {
  const state = createInitialState(machine);
  createTestOrders(state);
  createTestSellerOrders(state);
  createPromoterAssignments(state);
  createPastExchanges(state);
  return state;
}
