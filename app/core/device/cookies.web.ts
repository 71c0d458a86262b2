/** The login's cookie is out of a page's reach: the server ends it. */
export const clearCookies = async () => {};
