import { pageIndex, type RouteName } from 'app/pages';

/** The tabs' frame opens with each of them. */
export const allScreens = (Object.keys(pageIndex) as RouteName[]).filter((name) => name !== 'HomeNavigator');
