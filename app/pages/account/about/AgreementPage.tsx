import { AgreementView } from 'app/components/agreement/AgreementView';
import { Screen } from 'app/components/screen/Screen';
import type { AgreementType } from 'app/domain/agreement';

/** A screen that shows one of the legal agreements. */
export const AgreementPage = ({ title, type }: { title: string; type: AgreementType }) => (
  <Screen isWhite headerTitle={title}>
    <AgreementView type={type} forView outsidePadding={0} />
  </Screen>
);
