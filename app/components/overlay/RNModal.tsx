import { closeLayer, type Layer, openLayer } from 'app/components/overlay/layers';
import { type ModalRecord, modalStack } from 'app/components/overlay/modalStack';
import { NavigationContext, RouteKeyContext, useNavigation } from 'app/core/navigation/NavigationContext';
import { isRouteVisible } from 'app/core/navigation/state';
import { useStore } from 'app/core/store/hooks';
import { StoreProvider } from 'app/core/store/StoreProvider';
import { type ReactNode, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from 'react';

export interface RNModalProps {
  visible: boolean;
  children: ReactNode;
  /** By default `none`. */
  animationType?: ModalRecord['animationType'];
  /** Called when the user presses the back button. By default that has no effect while the modal is open. */
  onRequestClose?: () => void;
}

/**
 * Shows its children on top of the whole window. They can use the store and the navigation of the screen around it.
 *
 * Toasts and overlays that open later are above the modal. It closes together with its screen.
 */
export function RNModal({ visible, children, animationType = 'none', onRequestClose }: RNModalProps) {
  const store = useStore();
  const navigation = useNavigation();
  const routeKey = useContext(RouteKeyContext);
  const layer = useRef<Layer>(undefined);
  const latestOnClose = useRef(onRequestClose);
  latestOnClose.current = onRequestClose;

  useLayoutEffect(() => {
    if (!visible) return closeModal(layer, modalStack.fadeOut);
    layer.current ??= openLayer(
      () => {
        latestOnClose.current?.();
        return true;
      },
      () => isRouteVisible(store.getState().router, routeKey),
    );
    const content = (
      <StoreProvider store={store}>
        <NavigationContext.Provider value={navigation}>
          <RouteKeyContext.Provider value={routeKey}>{children}</RouteKeyContext.Provider>
        </NavigationContext.Provider>
      </StoreProvider>
    );
    modalStack.showOrUpdate({ layer: layer.current, routeKey, content, animationType, visible });
  });
  useEffect(() => () => closeModal(layer, modalStack.remove), []);
  return null;
}

function closeModal(opened: RefObject<Layer | undefined>, remove: (layer: Layer) => void) {
  if (!opened.current) return;
  closeLayer(opened.current);
  remove(opened.current);
  opened.current = undefined;
}
