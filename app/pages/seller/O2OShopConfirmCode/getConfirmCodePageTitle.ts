import { PayeeType } from 'app/domain/merchant';

export const getConfirmCodePageTitle = (type: PayeeType | `${PayeeType}`) =>
  Number(type) === PayeeType.company ? '支付平台确认金验证' : '支付平台确认验证码';
