import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, refreshInBackground } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { groupMessageTypes, type Message, type MessageKind, type MessageType } from 'app/domain/message';
import type { PageQuery, Paging } from 'app/domain/paging';
import { deleteMessage, getMessageList, getNewTypes, readAll } from 'app/services/news';

export interface NewsState {
  primaryNewsTypeList: MessageType[];
  secondaryNewsTypeList: MessageType[];
  newsTypeList: MessageType[];
}

export interface NewsActions {
  'news/querySuccess': Action<{ payload: Partial<NewsState> }>;
  'news/getNewTypes': Action;
  /** Marks all messages of a type as read, and updates the unread counts. */
  'news/readAll': Action<{ payload: MessageKind }>;
  'news/getMessageList': Action<{ payload: MessageKind & PageQuery }, Paging<Message>>;
  /** Resolves to whether the message was deleted. */
  'news/deleteMessage': Action<{ payload: { level: Id; id: Id } }, boolean>;
}

export const news = createModel({
  namespace: 'news',
  state: { primaryNewsTypeList: [], secondaryNewsTypeList: [], newsTypeList: [] },
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getNewTypes() {
      const types = yield* call(getNewTypes);
      yield* put({ type: 'news/querySuccess', payload: groupMessageTypes(types) });
    },
    *readAll({ payload }) {
      yield* call(readAll, payload);
      yield* put({ type: 'user/getUnReadMsgNum' });
      yield* refreshInBackground({ type: 'news/getNewTypes' });
    },
    getMessageList: ({ payload }) => call(getMessageList, payload),
    *deleteMessage({ payload }) {
      const isDeleted = yield* call(deleteMessage, payload);
      if (isDeleted) yield* refreshInBackground({ type: 'news/getNewTypes' });
      return isDeleted;
    },
  },
  latest: ['getNewTypes'],
});
