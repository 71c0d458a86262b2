import { AgreementTypeMap } from 'app/domain/agreement';
import { AgreementPage } from './AgreementPage';

export default function LegalPrivacy() {
  return <AgreementPage title="隐私政策" type={AgreementTypeMap.PrivacyAgreement} />;
}
