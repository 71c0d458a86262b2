import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { MaterialChannel, MaterialDetail, MaterialItem, MaterialTypeCount } from 'app/domain/material';
import type { Paging } from 'app/domain/paging';
import * as service from 'app/services/material';

export interface MaterialState {
  /** The current notice for users of the material library, and the ID of the material that it is about. */
  notice: string;
  noticeId: Id;
}

interface FoundMaterials {
  page: Paging<MaterialItem>;
  counts: MaterialTypeCount[];
}

export interface MaterialActions {
  /** Loads a page of materials, and the number of matches per type. */
  'material/getMaterialList': Action<{ param: service.MaterialQuery }, FoundMaterials>;
  'material/getMaterial': Action<{ id: Id }, MaterialDetail | undefined>;
  'material/selectNoticeByNow': Action<{ param: { channel: MaterialChannel } }>;
  'material/success': Action<{ payload: Partial<MaterialState> }>;
}

export const material = createModel({
  namespace: 'material',
  state: { notice: '', noticeId: '' },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getMaterialList({ param }) {
      const page = yield* call(service.getMaterialList, param);
      return { page, counts: yield* call(service.selectCountByType, param) };
    },
    getMaterial: ({ id }) => call(service.getMaterial, id),
    *selectNoticeByNow({ param }) {
      const { noticeContent = '', id = '' } = (yield* call(service.selectNoticeByNow, param)) ?? {};
      yield* put({ type: 'material/success', payload: { notice: noticeContent, noticeId: id } });
    },
  },
  latest: ['selectNoticeByNow'],
});
