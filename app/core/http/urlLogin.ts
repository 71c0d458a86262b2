import { isEnterpriseApp, isWeb } from 'app/core/edition';

/** By what another site of the maker has its visitor logged in; all empty where there is nothing. */
const none = { ticket: '', token: '', salespersonCode: '', phone: '' };
export type UrlLogin = typeof none;
type Field = keyof UrlLogin;

const fields: Field[] = isEnterpriseApp ? ['ticket'] : ['token', 'salespersonCode', 'phone'];
const allFields = Object.keys(none) as Field[];

let login = none;

/**
 * Takes the login out of the page's address, before anything else reads it: whoever copies the address would hand the
 * login over.
 */
export function takeUrlLogin() {
  if (!isWeb) return;
  const address = new URL(window.location.href);
  const { searchParams } = address;
  login = { ...none, ...Object.fromEntries(fields.map((field) => [field, searchParams.get(field) ?? ''])) };
  if (!allFields.some((field) => searchParams.has(field))) return;
  for (const field of allFields) searchParams.delete(field);
  window.history.replaceState(window.history.state, '', address);
}

export const getUrlLogin = (): UrlLogin => login;

/** True until the server has answered whom it logs in. */
export const hasUrlLogin = () => Object.values(login).some((value) => value !== '');

/** It has done its work. */
export const dropUrlLogin = () => {
  login = none;
};
