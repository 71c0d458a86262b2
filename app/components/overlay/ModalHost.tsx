import { useAtom } from 'app/core/atom';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { isRouteVisible } from 'app/core/navigation/state';
import { useAppState } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { LayerView } from './LayerView';
import { closeLayer } from './layers';
import { type ModalRecord, modalStack } from './modalStack';
import { OverlayErrorBoundary } from './OverlayErrorBoundary';

const ANIMATION_MS = 200;

/**
 * Renders the open `RNModal`s. While another screen covers the one that a modal belongs to, the modal is hidden but
 * keeps its state.
 */
export function ModalHost() {
  const modals = useAtom(modalStack.modals);
  const router = useAppState((state) => state.router);
  return modals.map((modal) => (
    <ModalWindow key={modal.layer.zIndex} modal={modal} covered={!isRouteVisible(router, modal.routeKey)} />
  ));
}

function ModalWindow({ modal, covered }: { modal: ModalRecord; covered: boolean }) {
  const { layer, animationType, visible, content } = modal;
  const { height } = useWindowDimensions();
  const progress = useRef(new Animated.Value(animationType === 'none' ? 1 : 0)).current;

  useEffect(() => {
    const change = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: animationType === 'none' ? 0 : ANIMATION_MS,
      useNativeDriver,
    });
    change.start(({ finished }) => finished && !visible && modalStack.remove(layer));
    return () => change.stop();
  }, [progress, visible, animationType, layer]);

  // If a modal closes because it has opened another screen, let it fade out on top of that instead of hiding it.
  const wasCovered = useRef(covered);
  if (visible) wasCovered.current = covered;

  const close = () => {
    closeLayer(layer);
    modalStack.remove(layer);
  };

  const animatedStyle =
    animationType === 'slide'
      ? {
          transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }],
        }
      : { opacity: progress };
  return (
    <LayerView
      layer={layer}
      isVisible={!wasCovered.current}
      style={animatedStyle}
      pointerEvents={visible ? 'auto' : 'none'}
    >
      <OverlayErrorBoundary name="A modal" close={close}>
        {content}
      </OverlayErrorBoundary>
    </LayerView>
  );
}
