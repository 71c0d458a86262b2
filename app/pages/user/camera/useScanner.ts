import { alert } from 'app/components/dialog/alert';
import { Toast } from 'app/components/kit/Toast';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { isPcLogin } from 'app/components/links/pcLogin';
import { hasLayers } from 'app/components/overlay/layers';
import { onActive } from 'app/core/device/onActive';
import { errorMessageOf } from 'app/core/http/errorMessageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useRef, useState } from 'react';

/** A code that the camera hasn't reported for so long has left the picture. */
const OUT_OF_SIGHT_MS = 2000;

/** Reads one code after the other, and only while the screen is the one in front. */
export function useScanner(routeKey: string) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isCurrent = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const isRunning = useAppState(({ camera }) => camera.canCameraQR === routeKey);
  const hasReadCode = useRef(false);
  /** The code that has stayed in sight since it was handled. */
  const inSight = useRef({ text: '', at: 0 });
  const [isTorchOn, setTorchOn] = useState(false);
  const [isOutside, setOutside] = useState(false);
  const [pcLogin, setPcLogin] = useState<string>();

  const scan = useCallback(() => {
    hasReadCode.current = false;
    setOutside(false);
    dispatch({ type: 'camera/setCanCameraQR', payload: { screenKey: routeKey } });
  }, [dispatch, routeKey]);
  /** Ignores the previous code while it stays in view, otherwise it would open its page again immediately. */
  const resume = useCallback(() => {
    inSight.current.at = Date.now();
    scan();
  }, [scan]);
  const scanAgain = () => {
    inSight.current = { text: '', at: 0 };
    scan();
  };
  const rest = useCallback(() => {
    hasReadCode.current = true;
    setTorchOn(false);
    dispatch({ type: 'camera/setCanCameraQR', payload: { screenKey: '' } });
  }, [dispatch]);

  useEffect(() => {
    if (!isCurrent) return undefined;
    resume();
    return rest;
  }, [isCurrent, resume, rest]);
  useEffect(() => {
    if (!isOutside || !isCurrent) return undefined;
    return onActive(resume);
  }, [isOutside, isCurrent, resume]);

  const askToScanAgain = () => {
    setTorchOn(false);
    alert(
      '地址解析错误',
      '重新扫描？',
      [
        { text: '取消', onPress: () => navigation.navigate('Home') },
        { text: '确定', type: 'primary', onPress: scanAgain },
      ],
      false,
    );
  };
  const open = async (text: string) => {
    try {
      const result = await jumpToLink(text, navigation);
      if (result === false) askToScanAgain();
      // The login may have opened over the scanner instead of the linked screen.
      if (result === 'INNER_JUMP_SUCCESS') hasReadCode.current = false;
      if (result !== 'OUTER_JUMP_SUCCESS') return;
      rest();
      setOutside(true);
    } catch (failure) {
      Toast.info(errorMessageOf(failure));
      scanAgain();
    }
  };
  const onCode = (text: string) => {
    const { text: seen, at } = inSight.current;
    // Otherwise a login that was declined would be offered again immediately.
    const isHandled = text === seen && Date.now() - at < OUT_OF_SIGHT_MS;
    if (hasReadCode.current || hasLayers() || isHandled) {
      inSight.current = { text, at: Date.now() };
      return;
    }
    hasReadCode.current = true;
    inSight.current = { text, at: Date.now() };
    if (isPcLogin(text)) setPcLogin(text);
    else void open(text);
  };
  const endPcLogin = () => {
    setPcLogin(undefined);
    hasReadCode.current = false;
  };
  return { isRunning: isRunning && isCurrent, onCode, isTorchOn, setTorchOn, pcLogin, endPcLogin };
}
