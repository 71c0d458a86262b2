import { openUrl } from 'app/components/links/openUrl';
import { Toast } from 'app/components/overlay/Toast';
import { ActionSheet } from 'app/components/sheet/ActionSheet';
import { Popup } from 'app/components/sheet/Popup';
import type { DeviceLocation } from 'app/core/device/position';
import { type MappedShop, mapApps } from './mapApps';

interface MapAppSheetProps {
  shop: MappedShop;
  position: Partial<DeviceLocation>;
}

/** Hands the way to the store over to a map app. */
export function MapAppSheet({ shop, position }: MapAppSheetProps) {
  const choices = mapApps.flatMap(({ name, getUri }) => {
    const uri = getUri(shop, position);
    if (!uri) return [];
    const open = async () => {
      if (await openUrl(uri)) Popup.hide();
      else Toast.info(`暂无安装${name}`);
    };
    return [{ name, onPress: open }];
  });
  return <ActionSheet actions={choices} />;
}
