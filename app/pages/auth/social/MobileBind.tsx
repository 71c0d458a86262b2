import { AccountFormLayout } from 'app/components/account/AccountFormLayout';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList } from 'app/components/form/FormHoc/fields';
import { required } from 'app/components/form/rules';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { passwordRule } from 'app/core/regexRules';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { useAfterBinding } from '../bindMobile/useAfterBinding';

interface Account {
  username: string;
  password: string;
}

const formList: FormList<Account> = [
  {
    type: 'input',
    list: [
      {
        name: 'username',
        text: '账号',
        autoComplete: 'username',
        rules: [required('请输入用户名、手机号或者邮箱')],
      },
      {
        name: 'password',
        text: '密码',
        type: 'password',
        autoComplete: 'current-password',
        rules: [
          required('请输入密码'),
          { pattern: passwordRule, message: '密码为6~16位字母、数字、下划线的组合' },
        ],
      },
    ],
  },
];

/** Links a social login to an existing account. */
export default function MobileBind() {
  const dispatch = useDispatch();
  const form = useForm<Account>();
  const isValid = useIsFormValid(form);
  const openNextScreen = useAfterBinding({});
  const isMounted = useIsMounted();
  const link = async (user: Account) => {
    const isLinked = await dispatch({ type: 'user/loginUserCenter', payload: { user } });
    if (isLinked && isMounted()) await openNextScreen();
  };
  return (
    <AccountFormLayout>
      <Text style={[accountFormStyles.title, accountFormStyles.titleWrap]}>账号绑定</Text>
      <FormHoc form={form} formList={formList} />
      <FullButton isDisabled={!isValid} style={accountFormStyles.button} onPress={() => form.submit(link)} />
    </AccountFormLayout>
  );
}
