import { alert } from 'app/components/dialog/alertDialog';
import { requestCameraPermission } from 'app/core/device/imagePicker';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/** Opens the scanner. Without the camera it opens too, with a word about what to do. */
export function useOpenScanner() {
  const { navigate } = useNavigation();
  return async () => {
    const isAllowed = await requestCameraPermission().catch(() => false);
    await navigate('Camera');
    if (!isAllowed) alert('', '请手动打开相机权限', [{ text: '确定', type: 'primary' }]);
  };
}
