import { alert } from 'app/components/dialog/alertDialog';
import { isPcLoginUrl } from 'app/components/links/accountUrls';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { hasOpenLayer } from 'app/components/overlay/layers';
import { Toast } from 'app/components/overlay/Toast';
import { onActive } from 'app/core/device/onActive';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useRef, useState } from 'react';

/** A code counts as out of view if the camera hasn't reported it for this long. */
const REPEATED_CODE_MS = 2000;

/** Handles one scanned code at a time, and only while the scanner is the visible screen. */
export function useScanner(routeKey: string) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isCurrent = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const isRunning = useAppState(({ camera }) => camera.canCameraQR === routeKey);
  const hasReadCode = useRef(false);
  /** The last scanned code, and when the camera last reported it. */
  const lastCode = useRef({ text: '', at: 0 });
  const [isTorchOn, setTorchOn] = useState(false);
  const [isInOtherApp, setInOtherApp] = useState(false);
  const [pcLogin, setPcLogin] = useState<string>();

  const startScanning = useCallback(() => {
    hasReadCode.current = false;
    setInOtherApp(false);
    dispatch({ type: 'camera/setCanCameraQR', payload: { screenKey: routeKey } });
  }, [dispatch, routeKey]);
  /**
   * Continues scanning, but ignores the previous code while it stays in view. Otherwise it would be opened again
   * immediately.
   */
  const resume = useCallback(() => {
    lastCode.current.at = Date.now();
    startScanning();
  }, [startScanning]);
  const scanAgain = () => {
    lastCode.current = { text: '', at: 0 };
    startScanning();
  };
  const stopScanning = useCallback(() => {
    hasReadCode.current = true;
    setTorchOn(false);
    dispatch({ type: 'camera/setCanCameraQR', payload: { screenKey: '' } });
  }, [dispatch]);

  useEffect(() => {
    if (!isCurrent) return undefined;
    resume();
    return stopScanning;
  }, [isCurrent, resume, stopScanning]);
  useEffect(() => {
    if (!isInOtherApp || !isCurrent) return undefined;
    return onActive(resume);
  }, [isInOtherApp, isCurrent, resume]);

  const confirmRescan = () => {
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
      if (result === false) confirmRescan();
      // If the login form opened over the scanner instead of the linked screen, continue scanning afterwards.
      if (result === 'INNER_JUMP_SUCCESS') hasReadCode.current = false;
      if (result !== 'OUTER_JUMP_SUCCESS') return;
      stopScanning();
      setInOtherApp(true);
    } catch (error) {
      Toast.info(getErrorMessage(error));
      resume();
    }
  };
  const onCode = (text: string) => {
    const { text: seen, at } = lastCode.current;
    // Ignore a code that is still in view. Otherwise a login that was declined would be offered again immediately.
    const isHandled = text === seen && Date.now() - at < REPEATED_CODE_MS;
    if (hasReadCode.current || hasOpenLayer() || isHandled) {
      lastCode.current = { text, at: Date.now() };
      return;
    }
    hasReadCode.current = true;
    lastCode.current = { text, at: Date.now() };
    if (isPcLoginUrl(text)) setPcLogin(text);
    else void open(text);
  };
  const endPcLogin = () => {
    setPcLogin(undefined);
    hasReadCode.current = false;
  };
  return { isRunning: isRunning && isCurrent, onCode, isTorchOn, setTorchOn, pcLogin, endPcLogin };
}
