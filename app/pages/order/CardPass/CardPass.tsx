import { useAccountLoadState } from 'app/components/account/useAccountLoadState';
import { useForm } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { ScrollView } from 'react-native';
import { CardCodes } from './CardCodes';
import { MobileRequired } from './MobileRequired';
import { VerificationForm, type VerificationValues } from './VerificationForm';

export interface Params {
  /** The order line of a digital product, which was delivered as card numbers and passwords. */
  skuOrderId: Id;
}

/** Shows the card numbers and passwords of an order line. On a new device, the user has to enter an SMS code first. */
export default function CardPass({ params: { skuOrderId } }: ScreenProps<Params>) {
  const check = useActionRequest({ type: 'cardpass/extractVerifyDevice', payload: { skuOrderId } });
  // Don't use `refetchOn`: it would leave the card codes on the screen until the device has been checked again.
  useOnRefocus(check.refetch);
  const account = useAccountLoadState();
  const form = useForm<VerificationValues>();
  return (
    <Screen headerTitle="查看卡密">
      {check.isLoading ? (
        <ActivityIndicator animating text="验证中..." />
      ) : (
        <AsyncContent {...check}>
          {({ needVerifyed, passResult }) => (
            <ScrollView keyboardShouldPersistTaps="handled">
              {needVerifyed ? (
                <AsyncContent {...account}>
                  {({ mobile }) =>
                    mobile ? (
                      <VerificationForm form={form} mobile={mobile} onVerified={check.refetch} />
                    ) : (
                      <MobileRequired />
                    )
                  }
                </AsyncContent>
              ) : (
                <CardCodes codes={passResult} />
              )}
            </ScrollView>
          )}
        </AsyncContent>
      )}
    </Screen>
  );
}
