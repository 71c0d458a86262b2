import { AgreementTypeMap } from 'app/domain/agreement';
import { AgreementPage } from './AgreementPage';

export default function Law() {
  return <AgreementPage title="法律声明" type={AgreementTypeMap.LegalDeclaration} />;
}
