import { SearchBar } from 'app/components/search/SearchBar';
import { useAppState } from 'app/core/store/hooks';
import type { ComponentProps } from 'react';

/** The home screen's header: a dot on its left button tells of unread messages. */
export function HomeSearchBar(props: ComponentProps<typeof SearchBar>) {
  const unread = useAppState(({ user }) => user.unReadMsgNum);
  return <SearchBar {...props} showbadge={unread > 0} />;
}
