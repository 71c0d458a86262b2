import type { PagedListRef } from 'app/components/list/PagedList';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import { useAppState } from 'app/core/store/hooks';
import { type MaterialChannel, type MaterialItem, MaterialType } from 'app/domain/material';
import { getMaterialChannel } from 'app/domain/material/library';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { LibraryHeader } from './LibraryHeader';
import { MaterialSearch } from './MaterialSearch';
import { MaterialTabs, NoMaterials } from './MaterialTabs';
import { NoticeBar } from './NoticeBar';

/** The library of marketing materials for sellers. Other users have none. */
export default function Material() {
  const channel = useAppState(({ user }) => getMaterialChannel(user.loginInfo));
  return channel ? <Library channel={channel} /> : <NoLibrary />;
}

/**
 * Loads the account before showing that there are no materials. For guests, this request opens the login form instead.
 */
const NoLibrary = () => (
  <Screen headerTitle="素材库">
    <AsyncContent {...useActionRequest({ type: 'user/getUserLevel' })}>{() => <NoMaterials />}</AsyncContent>
  </Screen>
);

function Library({ channel }: { channel: MaterialChannel }) {
  const [isSearching, setSearching] = useState(false);
  /** A new object for each search, so that searching for the same text again sends a new request. */
  const [search, setSearch] = useState<{ title: string }>();
  const [type, setType] = useState<MaterialType>(MaterialType.activity);
  const list = useRef<PagedListRef<MaterialItem>>(null);
  const reload = () => void list.current?.refreshInPlace(0);
  const endSearch = () => {
    setSearching(false);
    setSearch(undefined);
  };
  useBackHandler(isSearching ? endSearch : undefined);
  return (
    <View style={styles.screen}>
      <LibraryHeader
        isSearching={isSearching}
        onOpenSearch={() => setSearching(true)}
        onSearch={(text) => setSearch({ title: text.trim() })}
        onClear={() => setSearch(undefined)}
        onCancel={endSearch}
      />
      <NoticeBar channel={channel} onReturn={reload} />
      {!isSearching && (
        <MaterialTabs ref={list} channel={channel} type={type} onTypeChange={setType} onReturn={reload} />
      )}
      {search && <MaterialSearch channel={channel} search={search} />}
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.background } });
