import { alert } from 'app/components/dialog/alert';
import { Toast } from 'app/components/kit/Toast';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { isPcLogin } from 'app/components/links/pcLogin';
import { onActive } from 'app/core/device/onActive';
import { messageOf } from 'app/core/http/messageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useRef, useState } from 'react';

/** Reads one code after the other, and only while the screen is the one in front. */
export function useScanner(routeKey: string) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isCurrent = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const isRunning = useAppState(({ camera }) => camera.canCameraQR === routeKey);
  const hasReadCode = useRef(false);
  const [isTorchOn, setTorchOn] = useState(false);
  const [isOutside, setOutside] = useState(false);
  const [pcLogin, setPcLogin] = useState<string>();

  const scan = useCallback(() => {
    hasReadCode.current = false;
    setOutside(false);
    dispatch({ type: 'camera/setCanCameraQR', payload: { screenKey: routeKey } });
  }, [dispatch, routeKey]);
  const rest = useCallback(() => {
    hasReadCode.current = true;
    setTorchOn(false);
    dispatch({ type: 'camera/setCanCameraQR', payload: { screenKey: '' } });
  }, [dispatch]);

  useEffect(() => {
    if (!isCurrent) return undefined;
    scan();
    return rest;
  }, [isCurrent, scan, rest]);
  useEffect(() => {
    if (!isOutside || !isCurrent) return undefined;
    return onActive(scan);
  }, [isOutside, isCurrent, scan]);

  const askToScanAgain = () => {
    setTorchOn(false);
    alert(
      '地址解析错误',
      '重新扫描？',
      [
        { text: '取消', onPress: () => navigation.navigate('Home') },
        { text: '确定', type: 'primary', onPress: scan },
      ],
      false,
    );
  };
  const open = async (text: string) => {
    try {
      const result = await jumpToLink(text, navigation);
      if (result === false) askToScanAgain();
      if (result !== 'OUTER_JUMP_SUCCESS') return;
      rest();
      setOutside(true);
    } catch (failure) {
      Toast.info(messageOf(failure));
      scan();
    }
  };
  const onCode = (text: string) => {
    if (hasReadCode.current) return;
    hasReadCode.current = true;
    if (isPcLogin(text)) setPcLogin(text);
    else void open(text);
  };
  const endPcLogin = () => {
    setPcLogin(undefined);
    hasReadCode.current = false;
  };
  return { isRunning: isRunning && isCurrent, onCode, isTorchOn, setTorchOn, pcLogin, endPcLogin };
}
