import { promptToRegisterCompany } from 'app/components/account/SendCodeButton';
import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import type { SmsSendResult } from 'app/domain/verification';
import { useRef } from 'react';

const TAKEOVER_QUESTION =
  '该手机号已绑定过其他账号，是否解除原有绑定？\n解除原有绑定会导致原有账号无法登陆，请谨慎操作！';

/**
 * Handles a mobile number that belongs to another account. The user has to confirm that it is removed from that
 * account; the confirmation is valid only for this number.
 */
export function useMobileTakeover(readMobile: () => string) {
  const navigation = useNavigation();
  const isFocused = useGetIsFocused();
  const confirmedMobile = useRef('');
  const takenMobile = useRef('');

  const onNoCode = ({ isExist, message }: SmsSendResult) => {
    const mobile = isExist ? readMobile() : '';
    takenMobile.current = mobile;
    if (!mobile || !isFocused()) return;
    // The dialog has the same message as the toast, so hide the toast.
    Toast.hide();
    if (message === 'is company') return void promptToRegisterCompany(navigation);
    PrimaryAlert(TAKEOVER_QUESTION, () => {
      confirmedMobile.current = mobile;
    });
  };

  return {
    onNoCode,
    onCodeSent: () => {
      takenMobile.current = '';
    },
    /** The parameter `relieve` for requesting an SMS code: 'true' if the user has agreed to take over this number. */
    getRelieveFlag: (): 'true' | 'false' => (confirmedMobile.current === readMobile() ? 'true' : 'false'),
    /** Whether the server has just reported that this number belongs to another account. */
    belongsToOtherAccount: (mobile: string) => takenMobile.current === mobile,
  };
}
