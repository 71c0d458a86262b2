import { Screen } from 'app/components/Screen';
import { Share } from 'app/components/share/Share';
import { createStyles } from 'app/components/style/createStyles';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import { DesignView } from 'cms/DesignView';
import type { DesignPageRecord } from 'cms/records';
import { useState } from 'react';
import { campaignPath } from './campaignPath';
import { shareOf } from './shareOf';
import { useSharerUrl } from './useSharerUrl';

/** Links to it are shared. */
export interface Params extends SharedLink {
  /** The page's name in its address; without it the id counts. */
  pageSrc?: string;
  pageId?: Id;
  /** "1" shows what the operators haven't released yet. */
  isPreview?: string;
}

/** Any page that the mall's operators laid out, such as a campaign's. */
export default function DesignPage({ params, routeKey }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const { pageSrc, pageId, isPreview } = params;
  const [page, setPage] = useState<DesignPageRecord>();
  const sharerUrl = useSharerUrl(params);
  const shareInfo = useAppState(({ user }) => user.shareInfo);
  const take = (record: DesignPageRecord) => {
    setPage(record);
    const { name: title } = record;
    if (title) dispatch({ type: 'seo/setSeoInfo', payload: { currentRouteKey: routeKey, title } });
  };
  const share = page && shareOf(page, shareInfo);
  return (
    <Screen
      headerTitle={page?.name || '曜岑商城活动'}
      headerStyle={styles.header}
      rightButton={
        share && sharerUrl ? (
          <Share shareData={{ ...share.data, link: sharerUrl }} params={share.params} mustLogin />
        ) : undefined
      }
    >
      <DesignView
        path={pageSrc && campaignPath(pageSrc)}
        pageId={pageId}
        isPreview={isPreview === '1'}
        useScrollView
        onLoad={take}
      />
    </Screen>
  );
}

const styles = createStyles({
  header: { borderBottomWidth: 0 },
});
