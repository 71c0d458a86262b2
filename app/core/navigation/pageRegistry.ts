import type { PageIndex, RouteName } from 'app/pages/index';

/**
 * All pages by route name. `app/pages/index.ts` fills this at startup, so that code below `pages/` can use it without
 * importing the screens.
 */
export const pageRegistry = {} as PageIndex;

export const isRouteName = (name: string): name is RouteName => Object.hasOwn(pageRegistry, name);

/** Whether the screen is part of the login, such as a registration form. */
export const isLoginScreen = (name: RouteName) => pageRegistry[name].options.isLogin === true;

/** Whether only logged-in users can open the screen. */
export const needsLogin = (name: RouteName) => pageRegistry[name].options.needsLogin !== undefined;

export const isForEmployeesOnly = (name: RouteName) => pageRegistry[name].options.needsLogin === 'employee';

export const needsReportAccess = (name: RouteName) => pageRegistry[name].options.needsLogin === 'reports';
