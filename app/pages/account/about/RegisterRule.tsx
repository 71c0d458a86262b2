import { AgreementTypeMap } from 'app/domain/agreement';
import { AgreementPage } from './AgreementPage';

export default function RegisterRule() {
  return <AgreementPage title="注册协议" type={AgreementTypeMap.RegistrationAgreement} />;
}
