import { pages, type RouteName } from 'app/pages';

/** Whether people log in on the screen. */
export const isLoginScreen = (name: RouteName) => pages[name].options.isLogin === true;
