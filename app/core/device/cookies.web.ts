/** The login's cookies are out of a page's reach: the browser sends them, and the server ends them. */
export const clearCookies = async () => {};
export const takesCookies = () => navigator.cookieEnabled;
export const getCookie = async () => '';
export const keepCookie = async () => {};
