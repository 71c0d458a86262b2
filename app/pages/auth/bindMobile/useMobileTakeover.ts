import { promptToRegisterCompany } from 'app/components/account/SendCodeButton';
import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import type { SmsSendResult } from 'app/domain/verification';
import { useRef } from 'react';

const TAKEOVER_QUESTION =
  '该手机号已绑定过其他账号，是否解除原有绑定？\n解除原有绑定会导致原有账号无法登陆，请谨慎操作！';

/** A number may belong to another account. Taking it from there needs a yes, which holds for that number alone. */
export function useMobileTakeover(readMobile: () => string) {
  const navigation = useNavigation();
  const isFocused = useGetIsFocused();
  const agreed = useRef('');
  const taken = useRef('');

  const onNoCode = ({ isExist, message }: SmsSendResult) => {
    const mobile = isExist ? readMobile() : '';
    taken.current = mobile;
    if (!mobile || !isFocused()) return;
    // The question says it too, and is to be read.
    Toast.hide();
    if (message === 'is company') return void promptToRegisterCompany(navigation);
    PrimaryAlert(TAKEOVER_QUESTION, () => {
      agreed.current = mobile;
    });
  };

  return {
    onNoCode,
    onCodeSent: () => {
      taken.current = '';
    },
    /** What the next request for a code says of the number. */
    getRelieveFlag: (): 'true' | 'false' => (agreed.current === readMobile() ? 'true' : 'false'),
    /** The server's last word on this number was that another account has it. */
    belongsToOtherAccount: (mobile: string) => taken.current === mobile,
  };
}
