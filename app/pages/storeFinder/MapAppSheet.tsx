import { openUrl } from 'app/components/links/openUrl';
import { Toast } from 'app/components/overlay/Toast';
import { ActionSheet } from 'app/components/sheet/ActionSheet';
import { Popup } from 'app/components/sheet/Popup';
import type { DeviceLocation } from 'app/core/device/position';
import { type MapDestination, mapApps } from './mapApps';

interface MapAppSheetProps {
  shop: MapDestination;
  position: Partial<DeviceLocation>;
}

/** Lets the user choose a map app, which then shows the route to the store. */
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
