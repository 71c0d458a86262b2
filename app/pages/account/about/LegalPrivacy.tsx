import { AgreementTypeMap } from 'app/records/agreement';
import { AgreementPage } from './AgreementPage';

export default function LegalPrivacy() {
  return <AgreementPage title="隐私政策" type={AgreementTypeMap.PrivacyAgreement} />;
}
