import { Popup } from 'app/components/sheet/Popup';
import type { Id } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { AddressPopup } from './AddressPopup';

/** Returns a function that lets the user select the delivery region for the whole app. */
export function useRegionPicker(onPicked?: (regionId: Id) => unknown) {
  const dispatch = useDispatch();
  const address = useAppState(({ shop }) => shop.address);
  const saveRegion = (names: string[], ids: Id[]) => {
    const regionId = ids.at(-1);
    if (!regionId) return;
    const levels = names.map((name, level) => ({ name, id: Number(ids[level]) }));
    dispatch({ type: 'shop/setRegionId', payload: { regionId } });
    dispatch({ type: 'shop/setAddress', payload: { address: levels } });
    onPicked?.(regionId);
  };
  return () =>
    Popup.show(
      <AddressPopup
        cityNames={address.map(({ name }) => name)}
        cityIds={address.map(({ id }) => id)}
        currentLevel={Math.max(0, address.length - 1)}
        returnCityInfo={saveRegion}
      />,
    );
}
