import type { PageIndex, RouteName } from 'app/pages';

/** Every page by its route name, for whatever stands below the pages: `app/pages/index.ts` lists them here at the start. */
export const pages = {} as PageIndex;

export const isRouteName = (name: string): name is RouteName => Object.hasOwn(pages, name);

/** Whether people log in on the screen. */
export const isLoginScreen = (name: RouteName) => pages[name].options.isLogin === true;

/** Whether only a logged-in user sees the screen. */
export const needsLogin = (name: RouteName) => pages[name].options.needsLogin !== undefined;

export const isForEmployees = (name: RouteName) => pages[name].options.needsLogin === 'employee';

export const isReport = (name: RouteName) => pages[name].options.needsLogin === 'reports';
