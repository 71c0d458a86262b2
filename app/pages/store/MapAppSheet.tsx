import { Popup } from 'app/components/kit/Popup';
import { Toast } from 'app/components/kit/Toast';
import { openUrl } from 'app/components/links/openUrl';
import { ChoiceSheet } from 'app/components/sheet/ChoiceSheet';
import type { CheckedLocation } from 'app/core/device/position';
import { type MappedShop, mapApps } from './mapApps';

interface MapAppSheetProps {
  shop: MappedShop;
  position: Partial<CheckedLocation>;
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
  return <ChoiceSheet choices={choices} />;
}
