import { pages, type RouteName } from 'app/pages';

const loginOf = (name: RouteName) => pages[name].options.needsLogin;

/** The routes that only a logged-in user sees. */
export const BlackList = (Object.keys(pages) as RouteName[]).filter(loginOf);

/** The employee pages. */
export const FullBusinessList = BlackList.filter((name) => loginOf(name) === 'employee');

/** The report pages. */
export const DataCenterList = BlackList.filter((name) => loginOf(name) === 'reports');

export const needsLogin = (name: RouteName) => BlackList.includes(name);
