import { getScale } from 'app/components/style/window';
import { isTrue } from 'app/core/parse';
import { ShowSignType } from 'app/core/showSignType';
import { useAppState } from 'app/core/store/hooks';
import type { SystemState } from 'app/models/system';
import type { ShareInfo } from 'app/records/share';
import { type ReactNode, useMemo } from 'react';
import { PersonalSign, SIGN_HEIGHT } from './PersonalSign';
import { SHOP_SIGN_HEIGHT, ShopSign } from './ShopSign';

const SHARE_OF_PERSON = 1;
const SHARE_OF_SHOP = 2;

interface Sign {
  render?: () => ReactNode;
  /** In the window's units. */
  height: number;
}

/** Whose sign stands over the home page: that of the shop or the salesperson whose share led here. */
function signOf(shareInfo: ShareInfo, shopIdToken: SystemState['shopIdToken']): Sign {
  const { isCsd, shareType, showSignType, shopSign } = shareInfo;
  if (isTrue(isCsd) || !shopSign) return { height: 0 };
  if (shareType === SHARE_OF_SHOP && shopIdToken)
    return { render: () => <ShopSign shop={shopSign} />, height: SHOP_SIGN_HEIGHT * getScale() };
  if (shareType !== SHARE_OF_PERSON) return { height: 0 };
  const isOwn = Number(showSignType) === ShowSignType.SHOW_MY_SIGN;
  return {
    render: () => <PersonalSign person={isOwn ? shopSign : undefined} />,
    height: SIGN_HEIGHT * getScale(),
  };
}

export function useSign(): Sign {
  const shareInfo = useAppState(({ user }) => user.shareInfo);
  const shopIdToken = useAppState(({ system }) => system.shopIdToken);
  return useMemo(() => signOf(shareInfo, shopIdToken), [shareInfo, shopIdToken]);
}
