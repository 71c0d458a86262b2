import { isTrue, parseJson } from 'app/core/parse';
import type { AppConfig, ConfigEntry } from 'app/records/configuration';

/** Settings whose value is a text as the operators' console stores it. */
const textKeys = [
  'pay.mockpay.enable',
  'app.bottom.setting',
  'app.version.setting',
  'member.point.enable',
  'member.point.shop.domain',
  'app.weixin.share',
  'app.startup.img',
  'app.ldap.signage2',
  'app.poster.bg',
  'promotions-name-for-cart',
  'promotions-for-cart',
  'app.login.guide',
  'app.evaluation.setting',
  'o2o.limit.enable',
  'o2o.seller.limit.enable',
] as const;

/** The hint in the search bars, and what its search page advertises. */
export interface PreWord {
  preWord?: string;
  preWordUrl?: string;
  pageType?: string;
  img?: string;
  adsUrl?: string;
}

export interface Configuration extends Record<(typeof textKeys)[number], ConfigEntry> {
  'app.pre.word': { value: PreWord };
  /** How many of one item an order may hold; 0 for no limit. */
  'purchase.limit.quantity': { value: number };
}

const PURCHASE_LIMIT = 5;

export const initialConfiguration = {
  ...Object.fromEntries(textKeys.map((key) => [key, {}])),
  'app.pre.word': { value: {} },
  'purchase.limit.quantity': { value: PURCHASE_LIMIT },
} as Configuration;

export const configurationKeys = Object.keys(initialConfiguration);

const wholeNumber = (text = '') => (/^\d+(\.\d*)?$/.test(text) ? Math.trunc(Number(text)) : PURCHASE_LIMIT);

/** The settings of an answer as the state holds them. */
export function settingsOf(answer: AppConfig): Partial<Configuration> {
  const { 'app.pre.word': preWord, 'purchase.limit.quantity': limit, ...texts } = answer;
  return {
    ...texts,
    ...(preWord && { 'app.pre.word': { value: parseJson<PreWord>(preWord.value, {}) } }),
    ...(limit && { 'purchase.limit.quantity': { value: wholeNumber(limit.value) } }),
  };
}

/** Accounts of partner shops may not order when both settings say so. */
export const isO2OLimited = (answer: AppConfig) =>
  isTrue(answer['o2o.limit.enable']?.value) && isTrue(answer['o2o.seller.limit.enable']?.value);
