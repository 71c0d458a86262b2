import { getShopId } from 'app/core/http/shopId';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ArticleMenu } from 'app/domain/article';
import { getMenuList } from 'app/services/article';

export interface HelpState {
  menuList: ArticleMenu[];
  /** ID of the menu that `menuList` belongs to. */
  helpCenterId: string;
}

export interface HelpActions {
  'help/querySuccess': Action<{ payload: Partial<HelpState> }>;
  'help/getMenuList': Action;
}

const SHOP_HELP_MENU_ID = '114';
const OFFICIAL_HELP_MENU_ID = '4';

export const help = createModel({
  namespace: 'help',
  state: { menuList: [], helpCenterId: '' },
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getMenuList() {
      const helpCenterId = getShopId() ? SHOP_HELP_MENU_ID : OFFICIAL_HELP_MENU_ID;
      const menuList = yield* call(getMenuList, helpCenterId);
      yield* put({ type: 'help/querySuccess', payload: { menuList, helpCenterId } });
    },
  },
  latest: ['getMenuList'],
  keepOnAccountChange: 'all',
});
