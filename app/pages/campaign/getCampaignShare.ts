import { toQueryString } from 'app/core/http/url';
import { parseJson } from 'app/core/parse';
import type { ShareInfo } from 'app/domain/share';
import type { DesignPageRecord } from 'cms/records';

/** Share settings of a campaign page, as operators enter them in the CMS. */
interface ShareSettings {
  shareTitle?: string;
  shareSubTitle?: string;
  shareImg?: string;
  isNoShare?: boolean;
}

const SHARE_OF_SHOP = 2;

/** Returns the data for sharing a campaign page, or undefined if operators have disabled sharing. */
export function getCampaignShare(
  { id, ext, posterId }: DesignPageRecord,
  { shareType, shareId }: ShareInfo = {},
) {
  const { shareTitle, shareSubTitle, shareImg, isNoShare } = parseJson<ShareSettings>(ext, {});
  if (isNoShare) return undefined;
  return {
    data: {
      title: shareTitle,
      desc: shareSubTitle,
      imgUrl: shareImg,
      ...(shareType === SHARE_OF_SHOP && {
        page: 'pages/design',
        scene: `?${toQueryString({ i: id, shareId: shareId || undefined })}`,
      }),
    },
    params: { type: 2, ...(posterId && { posterId }) },
  };
}
