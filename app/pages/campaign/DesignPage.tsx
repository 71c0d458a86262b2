import { Screen } from 'app/components/screen/Screen';
import { Share } from 'app/components/share/Share';
import { createStyles } from 'app/components/style/createStyles';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import { DesignView } from 'cms/DesignView';
import type { DesignPageRecord } from 'cms/records';
import { useState } from 'react';
import { getCampaignPath } from './getCampaignPath';
import { getCampaignShare } from './getCampaignShare';
import { useCampaignShareUrl } from './useCampaignShareUrl';

/** Params of a shared link may include the ID of the user who shared it. */
export interface Params extends SharedLink {
  /** The page's name in its URL. If omitted, `pageId` identifies the page. */
  pageSrc?: string;
  pageId?: Id;
  /** "1" shows the draft that operators haven't published yet. */
  isPreview?: string;
}

/** Shows any page that operators have laid out in the CMS, such as a campaign page. */
export default function DesignPage({ params, routeKey }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const { pageSrc, pageId, isPreview } = params;
  const [page, setPage] = useState<DesignPageRecord>();
  const sharerUrl = useCampaignShareUrl(params);
  const shareInfo = useAppState(({ user }) => user.shareInfo);
  const handleLoad = (record: DesignPageRecord) => {
    setPage(record);
    const { name: title } = record;
    if (title) dispatch({ type: 'seo/setSeoInfo', payload: { currentRouteKey: routeKey, title } });
  };
  const share = page && getCampaignShare(page, shareInfo);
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
        path={pageSrc && getCampaignPath(pageSrc)}
        pageId={pageId}
        isPreview={isPreview === '1'}
        useScrollView
        onLoad={handleLoad}
      />
    </Screen>
  );
}

const styles = createStyles({
  header: { borderBottomWidth: 0 },
});
