import { getShopId } from 'app/core/http/shopId';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ArticleMenu } from 'app/records/article';
import { getMenuList } from 'app/services/article';

export interface HelpState {
  menuList: ArticleMenu[];
  /** The menu that these are below. */
  helpCenterId: string;
}

export interface HelpActions {
  'help/querySuccess': Action<{ payload: Partial<HelpState> }>;
  'help/getMenuList': Action;
}

const HELP_OF_SHOPS = '114';
const HELP_OF_MALL = '4';

export const help = createModel({
  namespace: 'help',
  state: { menuList: [], helpCenterId: '' },
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getMenuList() {
      const helpCenterId = getShopId() ? HELP_OF_SHOPS : HELP_OF_MALL;
      const menuList = yield* call(getMenuList, helpCenterId);
      yield* put({ type: 'help/querySuccess', payload: { menuList, helpCenterId } });
    },
  },
  latest: ['getMenuList'],
  keepOnAccountChange: 'all',
});
