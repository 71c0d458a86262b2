import type { LoginTarget } from 'app/core/valueHolders';

/** Offers a login over the current screen; afterwards the asked-for screen opens. */
export function showLoginPopup(_: LoginTarget) {}
