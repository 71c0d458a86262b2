import { useScale } from 'app/components/style/windowSize';
import { isTrue } from 'app/core/parse';
import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { useAppState } from 'app/core/store/hooks';
import { ShowSignType } from 'app/domain/person';
import type { ShareInfo } from 'app/domain/share';
import type { SystemState } from 'app/models/system';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { PersonalSign, SIGN_HEIGHT } from './PersonalSign';
import { SHOP_SIGN_HEIGHT, ShopSign } from './ShopSign';

const SHARE_OF_PERSON = 1;
const SHARE_OF_SHOP = 2;

interface Sign {
  render?: () => ReactNode;
  /** In dp, not in CMS units. */
  height: number;
}

const noSign: Sign = { height: 0 };

/** Returns the banner of the partner shop or employee whose link brought the user here, if there is one. */
function getSign(
  shareInfo: ShareInfo | undefined,
  shopIdToken: SystemState['shopIdToken'],
  scale: number,
): Sign {
  const { isCsd, shareType, showSignType, shopSign } = shareInfo ?? {};
  if (isTrue(isCsd) || !shopSign) return noSign;
  if (shareType === SHARE_OF_SHOP && shopIdToken)
    return { render: () => <ShopSign shop={shopSign} />, height: SHOP_SIGN_HEIGHT * scale };
  if (shareType !== SHARE_OF_PERSON) return noSign;
  const isOwn = Number(showSignType) === ShowSignType.SHOW_MY_SIGN;
  return {
    render: () => <PersonalSign person={isOwn ? shopSign : undefined} />,
    height: SIGN_HEIGHT * scale,
  };
}

const createPlaceholder = (height: number): Sign => ({ render: () => <View style={{ height }} />, height });

/**
 * Returns the banner above the home page. While it loads, a placeholder reserves the height of the previous banner, to
 * avoid a layout shift. Undefined until that height has been read from the device's storage.
 */
export function useShopSign(): Sign | undefined {
  const shareInfo = useAppState(({ user }) => user.shareInfo);
  const shopIdToken = useAppState(({ system }) => system.shopIdToken);
  const scale = useScale();
  const sign = useMemo(() => getSign(shareInfo, shopIdToken, scale), [shareInfo, shopIdToken, scale]);
  const hasShareInfo = shareInfo !== undefined;
  // `preloadFirstPage` has usually read the height by now, so that the first render can show the page.
  const [height, setHeight] = useState(() => peekStore<number>('signHeight'));
  useEffect(() => {
    if (height === undefined) void getStore<number>('signHeight').then(setHeight);
  }, [height]);
  useEffect(() => {
    if (!hasShareInfo) return;
    setHeight(0);
    void setStore('signHeight', sign.height);
  }, [hasShareInfo, sign]);
  const placeholder = useMemo(() => (height ? createPlaceholder(height) : noSign), [height]);
  if (hasShareInfo) return sign;
  return height === undefined ? undefined : placeholder;
}
