import { pages, type RouteName } from 'app/pages';

/** The tabs' frame opens with each of them. */
export const allScreens = (Object.keys(pages) as RouteName[]).filter((name) => name !== 'HomeNavigator');
