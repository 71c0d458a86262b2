/** Mobile number in mainland China. */
export const mobileRule = /(?:^1[3456789]|^9[289]|^6[12456789])\d{9}$/;
/** Landline number with its area code. */
export const phoneRule = /^[0]?\d{2,3}[- ]?\d{7,8}$/;
export const telephoneRule = new RegExp(`${phoneRule.source}|${mobileRule.source}`);
export const numberRule = /^[0-9]+$/;
export const passwordRule = /^[@/.!,#/*\w]{6,20}$/;
/** Price with at most two decimals. */
export const priceRule = /^(([1-9][0-9]*)|(([0]|[0]\.\d{0,2}|[1-9][0-9]*\.\d{0,2})))$/;
export const emailRule =
  /^[A-Za-z0-9]+(?:[_.][A-Za-z0-9]+)*@[A-Za-z0-9]+(?:[_.][A-Za-z0-9]+)*\.[A-Za-z]{2,3}$/;
export const mobileEmailRule = new RegExp(`${emailRule.source}|${mobileRule.source}`);
/** Taxpayer number or unified social credit code. */
export const taxNumRule = /^[A-Z0-9]{15}$|^[A-Z0-9]{18}$|^[A-Z0-9]{20}$/;
/** Taxpayer number for a merchant's payment account. */
export const taxNumRuleCpcn = /^[A-Z0-9]{18}$/;
/** URL, with or without its scheme. */
export const urlRule =
  /^((?:http:)?\/\/www\.|(?:https:)?\/\/www\.|(?:http:)?\/\/|(?:https:)?\/\/)?[a-z0-9]+([-.]{1}[a-z0-9]+)*\.[a-z]{2,5}(:[0-9]{1,5})?(\/.*)?$/;
/** Code to exchange for a coupon. */
export const couponExchange = /^[A-Za-z0-9]{1,13}$/;
