import { confirmChange } from 'app/components/dialog/confirmChange';
import { Toast } from 'app/components/kit/Toast';
import { ListView } from 'app/components/list/ListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { Screen } from 'app/components/Screen';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import type { Message, MessageKind } from 'app/records/message';
import { useCallback, useEffect, useRef } from 'react';
import { MessageCard } from './MessageCard';
import { useRefreshOnActive } from './useRefreshOnActive';

export interface Params extends MessageKind {
  typeName: string;
}

/** The messages of one kind; looking at them marks them all as read. */
export default function NewsList({ params: { typeName, level, typeId } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const list = useRef<ListViewRef<Message>>(null);
  const markAsRead = useCallback(
    () => dispatch({ type: 'news/readAll', payload: { level, typeId } }),
    [dispatch, level, typeId],
  );
  useEffect(() => void markAsRead(), [markAsRead]);
  useRefreshOnActive(async () => {
    if (await list.current?.renew()) await markAsRead();
  });

  const askToDelete = useCallback(
    (message: Message) =>
      void confirmChange({
        title: '删除',
        content: '你要删除这条消息吗?',
        removal: '删除',
        async act() {
          const isGone = await dispatch({ type: 'news/deleteMessage', payload: { level, id: message.id } });
          if (!isGone) Toast.info(NETWORK_TEXT);
          return isGone;
        },
        show: (isGone) => (isGone ? list.current?.remove(message) : list.current?.refresh()),
      }),
    [dispatch, level],
  );
  const renderRow = useCallback(
    (message: Message) => (
      <MessageCard message={message} hasPicture={Number(level) !== 1} onDelete={askToDelete} />
    ),
    [level, askToDelete],
  );
  return (
    <Screen headerTitle={typeName}>
      <ListView
        ref={list}
        onFetch={(page) => dispatch({ type: 'news/getMessageList', payload: { level, typeId, ...page } })}
        renderRow={renderRow}
        keyExtractor={({ id }) => id}
        pullable={false}
        emptyIconType="kongyemianXiaoxizhongxin"
        emptyText="还没有最新消息，看看历史消息吧~"
      />
    </Screen>
  );
}
