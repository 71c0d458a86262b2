/**
 * These functions do nothing in browsers, because scripts can't access the session cookies. The browser sends them, and
 * the server clears them at logout.
 */
export const clearCookies = async () => {};
export const areCookiesEnabled = () => navigator.cookieEnabled;
export const getCookie = async () => '';
export const storeCookie = async () => {};
