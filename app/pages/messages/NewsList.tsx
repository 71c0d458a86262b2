import { confirmChange } from 'app/components/dialog/confirmChange';
import { ListView } from 'app/components/list/ListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { Message, MessageKind } from 'app/domain/message';
import { useCallback, useEffect, useRef } from 'react';
import { MessageCard } from './MessageCard';
import { useRefreshOnActive } from './useRefreshOnActive';

export interface Params extends MessageKind {
  typeName: string;
}

/** The messages of one type. Opening the list marks all of them as read. */
export default function NewsList({ params: { typeName, level, typeId } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const list = useRef<ListViewRef<Message>>(null);
  const markAsRead = useCallback(
    () => dispatch({ type: 'news/readAll', payload: { level, typeId } }),
    [dispatch, level, typeId],
  );
  useEffect(() => void markAsRead(), [markAsRead]);
  useRefreshOnActive(async () => {
    if (await list.current?.refreshInPlace()) await markAsRead();
  });

  const confirmDelete = useCallback(
    (message: Message) =>
      void confirmChange({
        title: '删除',
        content: '你要删除这条消息吗?',
        destructiveLabel: '删除',
        async submit() {
          const isDeleted = await dispatch({
            type: 'news/deleteMessage',
            payload: { level, id: message.id },
          });
          if (!isDeleted) Toast.info(NETWORK_ERROR_MESSAGE);
          return isDeleted;
        },
        reload: (isDeleted) => (isDeleted ? list.current?.remove(message) : list.current?.refresh()),
      }),
    [dispatch, level],
  );
  const renderRow = useCallback(
    (message: Message) => (
      <MessageCard message={message} hasImage={Number(level) !== 1} onDelete={confirmDelete} />
    ),
    [level, confirmDelete],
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
