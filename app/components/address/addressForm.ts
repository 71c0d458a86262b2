import { type Rules, required } from 'app/components/form/rules';
import { mobileRule } from 'app/core/regexRules';
import { valiMaxLength, valiNotEmpty } from 'app/core/validators';
import type { Area, NewReceiverInfo } from 'app/domain/address';

export interface AddressValues {
  receiveUserName: string;
  mobile: string;
  phone: string;
  area?: Area;
  detail: string;
  postcode: string;
  isDefault: boolean;
}

type TextFieldName = Exclude<keyof AddressValues, 'area' | 'isDefault'>;

const notBlank = (message: string): Rules => [required(message), { validator: valiNotEmpty, message }];

export const addressRules: Record<TextFieldName, Rules> = {
  receiveUserName: [
    ...notBlank('请输入收货人姓名'),
    { validator: valiMaxLength(50), message: '收件人长度不能超过50' },
  ],
  mobile: [required('请填写收货人手机号'), { pattern: mobileRule, message: '请输入正确的手机号' }],
  phone: [],
  detail: [...notBlank('请输入详细地址'), { validator: valiMaxLength(50), message: '详细地址不能超过50' }],
  postcode: [{ pattern: /^\d{6}$/, message: '请输入6位的邮政编码' }],
};

type SavedAddress = Omit<NewReceiverInfo, 'isDefault'> & { isDefault?: boolean };

export function toFormValues(address: SavedAddress | undefined): Partial<AddressValues> {
  if (!address) return { isDefault: false };
  const { receiveUserName, mobile, phone, detail, postcode, isDefault, ...area } = address;
  return { receiveUserName, mobile, phone, detail, postcode, isDefault: !!isDefault, area };
}

const isLandline = (phone: string) => phone.length <= 16 && !/[A-Za-z\u4e00-\u9fa5]/.test(phone);

/** Returns the address for the server, or an error message if the landline number is invalid. */
export function toReceiverInfo({ area, isDefault, ...texts }: AddressValues): NewReceiverInfo | string {
  const trimmed = Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, (text ?? '').trim()]),
  ) as typeof texts;
  if (!isLandline(trimmed.phone)) return '固定电话最长16位，不允许为字母和汉字';
  const { province, provinceId, city, cityId, region, regionId, street, streetId } = area as Area;
  return {
    ...trimmed,
    ...{ province, provinceId, city, cityId, region, regionId },
    street: street || '',
    streetId: streetId || '',
    isDefault,
  };
}
