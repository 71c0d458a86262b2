import { isEnterpriseApp, isWeb } from 'app/core/edition';

/** Credentials that other sites of the company add to the page URL, to log in the users that they send here. */
const noCredentials = { ticket: '', token: '', salespersonCode: '', phone: '' };
export type UrlLogin = typeof noCredentials;
type Field = keyof UrlLogin;

const acceptedFields: Field[] = isEnterpriseApp ? ['ticket'] : ['token', 'salespersonCode', 'phone'];
const allFields = Object.keys(noCredentials) as Field[];

let credentials = noCredentials;

/**
 * Moves the credentials out of the page URL. Call this before anything else reads the URL, so that users who copy it
 * don't share their login.
 */
export function extractUrlLogin() {
  if (!isWeb) return;
  const url = new URL(window.location.href);
  const { searchParams } = url;
  credentials = {
    ...noCredentials,
    ...Object.fromEntries(acceptedFields.map((field) => [field, searchParams.get(field) ?? ''])),
  };
  if (!allFields.some((field) => searchParams.has(field))) return;
  for (const field of allFields) searchParams.delete(field);
  window.history.replaceState(window.history.state, '', url);
}

export const getUrlLogin = (): UrlLogin => credentials;

/** Whether there are credentials that the server hasn't processed yet. */
export const hasUrlLogin = () => Object.values(credentials).some((value) => value !== '');

/** Call this when the server has processed the credentials. */
export const clearUrlLogin = () => {
  credentials = noCredentials;
};
