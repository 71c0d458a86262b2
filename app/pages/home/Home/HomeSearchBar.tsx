import { SearchBar } from 'app/components/search/SearchBar';
import { useAppState } from 'app/core/store/hooks';
import type { ComponentProps } from 'react';

/** Search bar of the home tab. A dot on its left button marks unread messages. */
export function HomeSearchBar(props: ComponentProps<typeof SearchBar>) {
  const unread = useAppState(({ user }) => user.unReadMsgNum);
  return <SearchBar {...props} showbadge={unread > 0} />;
}
