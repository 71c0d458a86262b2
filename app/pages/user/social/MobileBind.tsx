import { AccountPage } from 'app/components/account/AccountPage';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { FullButton } from 'app/components/FullButton';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList } from 'app/components/form/FormHoc/fields';
import { required } from 'app/components/form/rules';
import { useForm, useIsValid } from 'app/components/form/useForm';
import { Text } from 'app/components/kit/Text';
import { passwordRule } from 'app/core/rules';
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

/** Links a social account to an account of the mall. */
export default function MobileBind() {
  const dispatch = useDispatch();
  const form = useForm<Account>();
  const isValid = useIsValid(form);
  const goOn = useAfterBinding({});
  const isOpen = useIsMounted();
  const link = async (user: Account) => {
    const stays = await dispatch({ type: 'user/loginUserCenter', payload: { user } });
    if (stays && isOpen()) await goOn();
  };
  return (
    <AccountPage>
      <Text style={[accountFormStyles.title, accountFormStyles.titleWrap]}>账号绑定</Text>
      <FormHoc form={form} formList={formList} />
      <FullButton isDisabled={!isValid} style={accountFormStyles.button} onPress={() => form.submit(link)} />
    </AccountPage>
  );
}
