import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList } from 'app/components/form/FormHoc/fields';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { VerificationCodeButton } from 'app/components/form/VerificationCodeButton';
import { Button } from 'app/components/kit/Button';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { InputItem } from 'app/components/kit/InputItem';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { mobileRule } from 'app/core/regexRules';
import { wait } from 'app/core/wait';
import { useState } from 'react';
import { Sample } from './Sample';

const simulateRequest = () => wait(1000).then(() => true);

export default function Forms() {
  return (
    <>
      <Sample name="FormHoc" style={styles.padded}>
        <LoginForm />
      </Sample>
      <Sample name="FormHoc: options and a switch" style={styles.padded}>
        <OptionForm />
      </Sample>
      <Sample name="LabeledFieldInput">
        <AddressForm />
      </Sample>
      <Sample name="InputItem">
        <InputItem placeholder="请输入中奖人姓名">姓名</InputItem>
        <InputItem type="phone" placeholder="请输入手机号">
          手机号
        </InputItem>
      </Sample>
      <Sample name="ControlledTextInput" row>
        <FreeInput />
      </Sample>
    </>
  );
}

interface Login {
  mobile: string;
  captcha: string;
  code: string;
  password: string;
}

const loginFields: FormList<Login> = [
  {
    type: 'input',
    list: [
      {
        name: 'mobile',
        text: '手机号',
        rules: [required('请输入手机号'), { pattern: mobileRule, message: '请输入正确的手机号' }],
      },
      {
        name: 'captcha',
        text: '图形验证码',
        rules: [required('请输入图形验证码')],
        renderRightComponent: () => <CaptchaImageContainer />,
      },
      {
        name: 'code',
        text: '短信验证码',
        rules: [required('请输入短信验证码')],
        fetchCode: simulateRequest,
      },
      {
        name: 'password',
        type: 'password',
        text: '密码',
        rules: [required('请填写密码')],
      },
    ],
  },
];

function LoginForm() {
  const form = useForm<Login>({ mobile: '13800138000' });
  const isValid = useIsFormValid(form);
  return (
    <>
      <FormHoc form={form} formList={loginFields} />
      <Button type="primary" disabled={!isValid} onClick={() => form.submit(simulateRequest)}>
        登录
      </Button>
    </>
  );
}

interface Options {
  kind: string;
  title: string;
  bank: string;
  size: string;
  isDefault: boolean;
}

const optionFields: FormList<Options> = [
  {
    type: 'tab',
    title: '抬头类型',
    list: [
      {
        name: 'kind',
        text: '抬头类型',
        data: [
          { text: '个人', value: 'person' },
          {
            text: '企业',
            value: 'company',
            children: [{ type: 'input', list: [{ name: 'title', text: '单位名称' }] }],
          },
        ],
      },
    ],
  },
  {
    type: 'select',
    list: [
      {
        name: 'bank',
        text: '开户银行',
        data: [
          { text: '工商银行', value: 'icbc' },
          { text: '农业银行', value: 'abc' },
        ],
      },
    ],
  },
  {
    type: 'checkbox',
    list: [
      {
        name: 'size',
        text: '尺寸',
        data: [
          { text: '对开门', value: 'wide' },
          { text: '三门', value: 'narrow', default: true },
        ],
      },
    ],
  },
  { type: 'switch', list: [{ name: 'isDefault', text: '设为默认' }] },
];

function OptionForm() {
  const form = useForm<Options>();
  return (
    <FormHoc form={form} formList={optionFields} onSubmit={(values) => Toast.info(JSON.stringify(values))} />
  );
}

interface Address {
  name: string;
  mobile: string;
  phone: string;
  detail: string;
}

function AddressForm() {
  const form = useForm<Address>({ phone: '0571-88888888' });
  return (
    <>
      <LabeledFieldInput
        form={form}
        id="name"
        placeholder="请输入收货人姓名"
        rules={[required('请输入收货人姓名')]}
      >
        收货人
      </LabeledFieldInput>
      <LabeledFieldInput
        form={form}
        id="detail"
        initialValue="浙江省杭州市余杭区文一西路九百六十九号三号楼五单元二零一室"
      >
        详细地址
      </LabeledFieldInput>
      <LabeledFieldInput form={form} id="phone" staticItem>
        固定电话
      </LabeledFieldInput>
      <Button type="primary" onClick={() => form.submit(simulateRequest)}>
        保存地址
      </Button>
    </>
  );
}

function FreeInput() {
  const [text, setText] = useState('');
  return (
    <>
      <ControlledTextInput value={text} onChange={setText} placeholder="请输入原密码" secureTextEntry />
      <VerificationCodeButton onSend={simulateRequest} />
      <VerificationCodeButton onSend={simulateRequest} isDimmed />
    </>
  );
}

const styles = createStyles({ padded: { paddingHorizontal: space.lg } });
