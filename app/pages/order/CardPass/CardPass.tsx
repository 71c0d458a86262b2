import { Answered } from 'app/components/Answered';
import { useForm } from 'app/components/form/useForm';
import { Header } from 'app/components/Header';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useReturn } from 'app/core/navigation/useReturn';
import { useAppState, useAsked, useDispatch, useLoading } from 'app/core/store/hooks';
import { ScrollView, View } from 'react-native';
import { BindingNeeded } from './BindingNeeded';
import { CardCodes } from './CardCodes';
import { type Proof, VerificationForm } from './VerificationForm';

export interface Params {
  /** The line of an order that was delivered as card codes. */
  skuOrderId: Id;
}

/** The card numbers and passwords of a line, on a device whose user has shown to be the account's owner. */
export default function CardPass({ params: { skuOrderId } }: ScreenProps<Params>) {
  const check = useAsked({ type: 'cardpass/extractVerifyDevice', payload: { skuOrderId } });
  // Elsewhere a number may have been bound.
  useReturn(check.askAgain);
  const dispatch = useDispatch();
  const { id, mobile } = useAppState(({ user }) => user.userInfo);
  const isMeeting = useLoading('user/getUserLevel') && !id;
  const form = useForm<Proof>();
  return (
    <View style={styles.screen}>
      <Header headerTitle="查看卡密" />
      {check.isAsking || isMeeting ? (
        <ActivityIndicator animating text="验证中..." />
      ) : (
        <Answered {...check}>
          {({ needVerifyed, passResult }) => (
            <ScrollView keyboardShouldPersistTaps="handled">
              {!needVerifyed && <CardCodes codes={passResult} />}
              {needVerifyed && !id && <LoadFailure onRetry={() => dispatch({ type: 'user/getUserLevel' })} />}
              {needVerifyed && id && !mobile && <BindingNeeded />}
              {needVerifyed && mobile && (
                <VerificationForm form={form} mobile={mobile} onVerified={check.askAgain} />
              )}
            </ScrollView>
          )}
        </Answered>
      )}
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
