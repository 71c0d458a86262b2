import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { HeadquartersNotice, NoticeMenu } from 'app/domain/notice';
import type { PageQuery, Paging } from 'app/domain/paging';
import { getNoticeMenus, getNotices } from 'app/services/notices';

export interface NoticeState {
  /** The subjects of the headquarters' notices. */
  menus: NoticeMenu[];
}

export interface NoticeActions {
  'seller/getSellerNoticeMenus': Action<{ payload: { menuId: Id } }, NoticeMenu[]>;
  'seller/getSellerCentralNotif': Action<{ payload: PageQuery & { menuId: Id } }, Paging<HeadquartersNotice>>;
}

export const noticeEffects: EffectsOf<NoticeActions> = {
  *getSellerNoticeMenus({ payload: { menuId } }) {
    // Without its number nothing can be asked of a menu.
    const menus = (yield* call(getNoticeMenus, menuId)).filter(({ id }) => id);
    yield* put({ type: 'seller/success', payload: { menus } });
    // The own tab counts them too, and one may have been read since.
    yield* put({ type: 'seller/getUnreadNoticeNum', payload: { menuId } });
    return menus;
  },
  getSellerCentralNotif: ({ payload }) => call(getNotices, payload),
};
