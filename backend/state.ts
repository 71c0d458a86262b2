import { createClock } from './clock';
import type { Asked, Fault } from './control';
import { createAddresses } from './records/addresses';
import { createAgreements, createEntryAgreement } from './records/agreements';
import { createArticles } from './records/articles';
import type { BankProof } from './records/bankProofs';
import { createCampaigns } from './records/campaigns';
import { type CardBinding, createCards } from './records/cards';
import { createCarts } from './records/cart';
import { createCatalogue } from './records/catalogue';
import { createConfiguration } from './records/configuration';
import { createCoupons } from './records/coupons';
import { createDesigns } from './records/designs/index';
import { createInvoiceTitles } from './records/invoiceTitles';
import { createBook } from './records/ledger/book';
import { writeCases } from './records/ledger/cases';
import { writeTies } from './records/ledger/past';
import { writeExchanges } from './records/ledger/pastExchanges';
import { writeSaleCases } from './records/ledger/saleCases';
import { createLotteries } from './records/lotteries';
import { createMaterials } from './records/materials';
import { createMerchants } from './records/merchants';
import { createMessages } from './records/messages';
import {
  createCombinations,
  createGiftOffers,
  createPlatformOffers,
  createShopOffers,
} from './records/offers';
import { createPeople } from './records/people';
import type { Review } from './records/reviews';
import { createPartnerShops } from './records/shops';
import { createWallets } from './records/wallets';
import type { Session } from './session';

function openingState(machine: () => number) {
  const clock = createClock(machine);
  const now = clock.now();
  const goods = createCatalogue();
  const people = createPeople(now);
  const merchants = createMerchants();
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
    suspects: new Set<string>(),
    asked: [] as Asked[],
    faults: [] as Fault[],

    configuration: createConfiguration(),
    agreements: createAgreements(),
    entryAgreement: createEntryAgreement(now),
    catalogue: goods,
    campaigns: createCampaigns(goods, now),
    shopOffers: createShopOffers(now),
    platformOffers: createPlatformOffers(now),
    giftOffers: createGiftOffers(now),
    combinations: createCombinations(now),
    coupons: createCoupons(now),
    carts: createCarts(),
    /** The real mall may count the lines of a cart or their pieces. */
    countsCartLines: false,
    book: createBook(),
    addresses: createAddresses(now),
    invoiceTitles: createInvoiceTitles(now),
    cards: createCards(),
    wallets: createWallets(people, merchants),
    partnerShops: createPartnerShops(now),
    merchants,
    /** Bank accounts to be proven, by whose they are. */
    bankProofs: new Map<number, BankProof>(),
    /** Codes that a bank has sent for a card, by the orders to pay. */
    cardCodes: new Map<string, CardBinding>(),
    /** Who has shown on which device that the account's mobile phone is theirs. */
    trustedDevices: new Set<string>(),
    reviews: new Map<number, Review[]>(),
    /** Recent words by device. */
    searches: new Map<string, string[]>(),
    uploads: new Map<string, Buffer>(),
    /** Those taken of the drawings so far, by format and address. */
    photographs: new Map<string, Promise<Buffer>>(),
    /** Off, a browser gets photographs too. */
    handsOutDrawings: true,
    designs: createDesigns(goods, now),
    reminders: [] as object[],
    /** Item pages that people opened, the last one first. */
    views: [] as { personId: number; itemId: number; at: number }[],
    /** Articles that people opened. */
    reads: [] as { personId: number; articleId: number }[],
    /** The same of promotion materials. */
    materialReads: [] as { personId: number; materialId: number }[],
  };
}

export type MallState = ReturnType<typeof openingState>;

/** Everything the mall knows, made anew at each reset. */
export function createState(machine = () => Date.now()): MallState {
  const state = openingState(machine);
  writeCases(state);
  writeSaleCases(state);
  writeTies(state);
  writeExchanges(state);
  return state;
}
