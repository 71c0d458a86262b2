import { AgreementTypeMap } from 'app/records/agreement';
import { AgreementPage } from './AgreementPage';

export default function Law() {
  return <AgreementPage title="法律声明" type={AgreementTypeMap.LegalDeclaration} />;
}
