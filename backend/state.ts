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
  const merchants = createSellerAccounts();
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
    /** Whose share brought a visitor, by their cookie. */
    referers: new Map<string, number>(),
    /** Names under which somebody gave a wrong password: their next login needs a picture captcha. */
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
    /** The real mall may count the lines of a cart or their pieces. */
    isCartCountedByLine: false,
    ledger: createLedger(),
    addresses: createAddresses(now),
    invoiceTitles: createInvoiceTitles(now),
    paymentCards: createPaymentCards(),
    wallets: createWallets(people, merchants),
    partnerShops: createPartnerShops(now),
    merchants,
    /** Bank accounts to be proven, by whose they are. */
    bankVerifications: new Map<number, BankVerification>(),
    /** Codes that a bank has sent for a card, by the orders to pay. */
    pendingCardBindings: new Map<string, CardBinding>(),
    /** Who has shown on which device that the account's mobile phone is theirs. */
    trustedDevices: new Set<string>(),
    reviews: new Map<number, Review[]>(),
    /** Recent words by device. */
    recentSearches: new Map<string, string[]>(),
    uploads: new Map<string, Buffer>(),
    /** Those taken of the drawings so far, by format and address. */
    rasterizedImages: new Map<string, Promise<Buffer>>(),
    /** Off, a browser gets photographs too. */
    canSendSvg: true,
    cmsPages: createCmsPages(goods, now),
    reminders: [] as object[],
    /** Item pages that people opened, the last one first. */
    itemViews: [] as { personId: number; itemId: number; at: number }[],
    /** Articles that people opened. */
    articleReads: [] as { personId: number; articleId: number }[],
    /** The same of promotion materials. */
    materialReads: [] as { personId: number; materialId: number }[],
  };
}

export type BackendState = ReturnType<typeof createInitialState>;

/** Everything the mall knows, made anew at each reset. */
export function createState(machine = () => Date.now()): BackendState {
  const state = createInitialState(machine);
  createTestOrders(state);
  createTestSellerOrders(state);
  createPromoterAssignments(state);
  createPastExchanges(state);
  return state;
}
