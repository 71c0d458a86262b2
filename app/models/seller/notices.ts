import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { HeadquartersNotice, NoticeMenu } from 'app/domain/notice';
import type { PageQuery, Paging } from 'app/domain/paging';
import { getNoticeMenus, getNotices } from 'app/services/notices';

export interface NoticeState {
  /** Topics of the notices from headquarters. */
  menus: NoticeMenu[];
}

export interface NoticeActions {
  'seller/getSellerNoticeMenus': Action<{ payload: { menuId: Id } }, NoticeMenu[]>;
  'seller/getSellerCentralNotif': Action<{ payload: PageQuery & { menuId: Id } }, Paging<HeadquartersNotice>>;
}

export const noticeEffects: EffectsOf<NoticeActions> = {
  *getSellerNoticeMenus({ payload: { menuId } }) {
    // Leave out menus without an ID, because their notices can't be loaded.
    const menus = (yield* call(getNoticeMenus, menuId)).filter(({ id }) => id);
    yield* put({ type: 'seller/success', payload: { menus } });
    // Update the badge on the Me tab, because the user may have read a notice.
    yield* put({ type: 'seller/getUnreadNoticeNum', payload: { menuId } });
    return menus;
  },
  getSellerCentralNotif: ({ payload }) => call(getNotices, payload),
};
