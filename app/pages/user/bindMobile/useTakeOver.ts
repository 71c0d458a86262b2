import { askToRegisterCompany } from 'app/components/account/SendCodeButton';
import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Toast } from 'app/components/kit/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import type { SmsSendResult } from 'app/records/verification';
import { useRef } from 'react';

const QUESTION =
  '该手机号已绑定过其他账号，是否解除原有绑定？\n解除原有绑定会导致原有账号无法登陆，请谨慎操作！';

/** A number may belong to another account. Taking it from there needs a yes, which holds for that number alone. */
export function useTakeOver(readMobile: () => string) {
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
    if (message === 'is company') return void askToRegisterCompany(navigation);
    PrimaryAlert(QUESTION, () => {
      agreed.current = mobile;
    });
  };

  return {
    onNoCode,
    onCodeSent: () => {
      taken.current = '';
    },
    /** What the next request for a code says of the number. */
    relieve: (): 'true' | 'false' => (agreed.current === readMobile() ? 'true' : 'false'),
    /** The server's last word on this number was that another account has it. */
    isTaken: (mobile: string) => taken.current === mobile,
  };
}
