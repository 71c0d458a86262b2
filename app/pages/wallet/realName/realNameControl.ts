import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import type { RealNameValues } from 'app/domain/wallet/realName';

const validatePhotos = ({ frontend, backend }: RealNameValues['idCardPhotos']) => {
  if (!frontend) return '请上传身份证人像面照片';
  return backend ? undefined : '请上传身份证国徽面照片';
};

export const createRealNameControl = (formData: RealNameValues) =>
  new AntdFormControl({
    formData,
    rules: {
      realName: [is.required('真实姓名不可为空'), is.isChineseName()],
      idCardNumber: [is.required('身份证号不可为空'), is.isIDCardNumber()],
      idCardPhotos: [is.custom(validatePhotos)],
    },
    labelWidth: 80,
    disableRequiredSign: true,
  });
