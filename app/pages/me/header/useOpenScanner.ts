import { alert } from 'app/components/dialog/alertDialog';
import { requestCameraPermission } from 'app/core/device/imagePicker';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/**
 * Returns a function that opens the scanner. If the user hasn't allowed access to the camera, a dialog asks them to.
 */
export function useOpenScanner() {
  const { navigate } = useNavigation();
  return async () => {
    const isAllowed = await requestCameraPermission().catch(() => false);
    await navigate('Camera');
    if (!isAllowed) alert('', '请手动打开相机权限', [{ text: '确定', type: 'primary' }]);
  };
}
