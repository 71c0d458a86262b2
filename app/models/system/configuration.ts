import { isTrue, parseJson } from 'app/core/parse';
import type { AppConfig, ConfigEntry } from 'app/domain/configuration';

/** Keys of settings whose value stays a string. */
const textSettingKeys = [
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

/** Hint in the search box, and the advertisement on the search screen. */
export interface PreWord {
  preWord?: string;
  preWordUrl?: string;
  pageType?: string;
  img?: string;
  adsUrl?: string;
}

export interface Configuration extends Record<(typeof textSettingKeys)[number], ConfigEntry> {
  'app.pre.word': { value: PreWord };
  /** The highest quantity of an item per order; 0 means no limit. */
  'purchase.limit.quantity': { value: number };
}

const PURCHASE_LIMIT = 5;

export const initialConfiguration = {
  ...Object.fromEntries(textSettingKeys.map((key) => [key, {}])),
  'app.pre.word': { value: {} },
  'purchase.limit.quantity': { value: PURCHASE_LIMIT },
} as Configuration;

export const configurationKeys = Object.keys(initialConfiguration);

const parseLimit = (text = '') => (/^\d+(\.\d*)?$/.test(text) ? Math.trunc(Number(text)) : PURCHASE_LIMIT);

/** Parses the settings in a response. Settings that aren't in the response keep their value in the state. */
export function parseSettings(response: AppConfig): Partial<Configuration> {
  const { 'app.pre.word': preWord, 'purchase.limit.quantity': limit, ...texts } = response;
  return {
    ...texts,
    ...(preWord && { 'app.pre.word': { value: parseJson<PreWord>(preWord.value, {}) } }),
    ...(limit && { 'purchase.limit.quantity': { value: parseLimit(limit.value) } }),
  };
}

/** Whether owners of partner shops can't place orders. Both settings must be enabled. */
export const isO2OLimited = (response: AppConfig) =>
  isTrue(response['o2o.limit.enable']?.value) && isTrue(response['o2o.seller.limit.enable']?.value);
