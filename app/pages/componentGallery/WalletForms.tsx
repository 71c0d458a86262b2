import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import { VerificationCodeButton } from 'app/components/form/VerificationCodeButton';
import { AntdButton } from 'app/components/kit/AntdButton';
import { Toast } from 'app/components/overlay/Toast';
import { useState } from 'react';
import { Sample } from './Sample';

const createControl = (inlineError: boolean) =>
  new AntdFormControl({
    formData: { phone: '13800138000', bank: '', card: '6222020200112233', code: '', password: '' },
    rules: {
      bank: [is.required('开户银行不能为空')],
      card: [is.required('银行卡号不能为空')],
      code: [is.required('短信验证码不可为空'), is.stringRange(6, 6, '请输入6位短信验证码')],
      password: [is.required('密码不可为空'), is.isPayPassword()],
    },
    labelWidth: 80,
    inlineError,
  });

export default function WalletForms() {
  const [control] = useState(() => createControl(false));
  const [strict] = useState(() => createControl(true));
  return (
    <>
      <Sample name="AntdForm">
        <AntdForm>
          <AntdFormItem control={control} name="phone" label="绑定手机号" disabled />
          <AntdFormItem
            control={control}
            name="bank"
            type="link"
            label="开户银行"
            placeholder="请选择开户银行"
            onPress={() => control.setFieldValue('bank', '中国工商银行股份有限公司杭州市余杭支行营业部')}
          />
          <AntdFormItem
            control={control}
            name="card"
            label="银行卡号"
            placeholder="请输入银行卡号"
            inputKeyboardType="number-pad"
            noClear={false}
            tips="请使用本人名下的借记卡，暂不支持信用卡。"
          />
          <AntdFormItem
            control={control}
            name="code"
            label="短信验证码"
            placeholder="请输入"
            renderInnerRight={() => <VerificationCodeButton onSend={() => true} />}
          />
        </AntdForm>
        <AntdButton
          title="提交"
          onPress={() => control.submit((values) => Toast.info(JSON.stringify(values)))}
        />
      </Sample>
      <Sample name="inlineError">
        <AntdForm>
          <AntdFormItem control={strict} name="password" type="password" placeholder="请输入密码" />
        </AntdForm>
      </Sample>
    </>
  );
}
