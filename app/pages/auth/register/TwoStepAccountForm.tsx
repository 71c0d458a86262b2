import { AccountFormLayout } from 'app/components/account/AccountFormLayout';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AccountStep } from './AccountStep';
import type { AccountMode, AccountValues } from './accountMode';
import { PasswordStep, type PasswordValues } from './PasswordStep';
import { useCodeCheck } from './useCodeCheck';

export type TwoStepAccountValues = AccountValues & PasswordValues;

interface TwoStepAccountFormProps {
  mode: AccountMode;
  /** The account that the user entered on the previous screen. */
  account?: string;
  /**
   * Called before the first step is submitted. Return false to stop, for example if the agreement hasn't been accepted.
   */
  canStart?: () => boolean;
  onFinish: (values: TwoStepAccountValues) => unknown;
  /** Shown below the first step. */
  links?: ReactNode;
}

/** Form in two steps: the user verifies the account with an SMS code, then sets a password. */
export function TwoStepAccountForm({
  mode,
  account = '',
  canStart,
  onFinish,
  links,
}: TwoStepAccountFormProps) {
  const accountForm = useForm<AccountValues>({ account });
  const passwordForm = useForm<PasswordValues>();
  const [isLast, setLast] = useState(false);
  const { check, isChecking } = useCodeCheck(mode);
  const isValid = [useIsFormValid(accountForm), useIsFormValid(passwordForm)][Number(isLast)];

  const openNextScreen = () => {
    if (isLast)
      return passwordForm.submit((typed) => onFinish({ ...accountForm.getFieldsValue(), ...typed }));
    if (canStart?.() === false) return undefined;
    return accountForm.submit(async (typed) => setLast(await check(typed)));
  };

  return (
    <AccountFormLayout onGoBack={isLast ? () => setLast(false) : undefined}>
      <View style={accountFormStyles.titleWrap}>
        <Text style={accountFormStyles.title}>{mode.title}</Text>
      </View>
      <View style={isLast && styles.hidden}>
        <AccountStep form={accountForm} mode={mode} />
      </View>
      <View style={!isLast && styles.hidden}>
        <PasswordStep form={passwordForm} />
      </View>
      <FullButton
        text={isLast ? '完成' : '下一步'}
        isDisabled={!isValid}
        style={accountFormStyles.button}
        onPress={openNextScreen}
      />
      {!isLast && links}
      <ActivityIndicator animating={isChecking} text="正在校验中" />
    </AccountFormLayout>
  );
}

/** Hide the other step instead of unmounting it, to keep its input and the countdown until the next SMS code. */
const styles = createStyles({ hidden: { display: 'none' } });
