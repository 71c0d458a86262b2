import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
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
  /** Marks all messages of a kind as read, and counts the unread ones anew. */
  'news/readAll': Action<{ payload: MessageKind }>;
  'news/getMessageList': Action<{ payload: MessageKind & PageQuery }, Paging<Message>>;
  /** Answers whether the message is gone. */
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
      yield* put({ type: 'news/getNewTypes' });
    },
    getMessageList: ({ payload }) => call(getMessageList, payload),
    *deleteMessage({ payload }) {
      const isGone = yield* call(deleteMessage, payload);
      if (isGone) yield* put({ type: 'news/getNewTypes' });
      return isGone;
    },
  },
  latest: ['getNewTypes'],
});
