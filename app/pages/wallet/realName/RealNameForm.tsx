import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { useFieldValue } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { AntdButton } from 'app/components/kit/AntdButton';
import { ListItem } from 'app/components/kit/ListItem';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useLoading } from 'app/core/store/hooks';
import type { WalletAccount } from 'app/domain/wallet';
import { getRealNameState, getRealNameValues } from 'app/domain/wallet/realName';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { walletStyles } from '../walletStyles';
import { IdCardPhotos } from './IdCardPhotos';
import { createRealNameControl } from './realNameControl';
import { useSubmitRealName } from './useSubmitRealName';

interface RealNameFormProps {
  initialAccount: WalletAccount;
  /** Called after the identity has been submitted, so that the screen reloads its status. */
  onSubmitted: () => unknown;
}

export function RealNameForm({ initialAccount, onSubmitted }: RealNameFormProps) {
  const [control] = useState(() => createRealNameControl(getRealNameValues(initialAccount)));
  const { account, submit } = useSubmitRealName(control, initialAccount, onSubmitted);
  const { text, isEditable } = getRealNameState(account);
  const { frontend, backend } = useFieldValue(control, 'idCardPhotos') ?? {};
  const isFilled = [useFieldValue(control, 'realName'), useFieldValue(control, 'idCardNumber')].every(
    Boolean,
  );
  const isUploading = useLoading('auth/submitRealNameAuthInfo');
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        {text !== '' && (
          <ListItem style={styles.status} disableBottomBorder extra={text}>
            认证状态
          </ListItem>
        )}
        <AntdForm>
          <AntdFormItem
            control={control}
            name="realName"
            label="真实姓名"
            placeholder="请输入真实姓名"
            disabled={!isEditable}
          />
          <AntdFormItem
            control={control}
            name="idCardNumber"
            label="身份证号"
            placeholder="请输入身份证号"
            disabled={!isEditable}
          />
        </AntdForm>
        <IdCardPhotos control={control} isEditable={isEditable} />
        {isEditable && (
          <AntdButton
            title="提交"
            disabled={!isFilled || !frontend || !backend}
            wrapperStyle={walletStyles.button}
            onPress={submit}
          />
        )}
      </ScrollView>
      <ActivityIndicator animating={isUploading} text="资料上传中..." />
    </>
  );
}

const styles = createStyles({ status: { marginBottom: space.sm, paddingHorizontal: 20 } });
