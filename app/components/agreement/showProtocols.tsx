import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { getWindowHeight, getWindowWidth } from 'app/components/style/windowSize';
import { type AgreementType, AgreementTypeMap } from 'app/domain/agreement';
import { AgreementView } from './AgreementView';

const MARGIN = 100;

/** Returns a function that shows the agreement over the current screen. "同意并继续" closes it. */
const createOpener = (type: AgreementType) => () =>
  showModalQueue({
    center: true,
    renderContent: ({ hide }) => (
      <AgreementView
        type={type}
        width={getWindowWidth()}
        height={getWindowHeight() - MARGIN}
        onLeftClick={hide}
      />
    ),
  });

export const showRegisterProtocols = createOpener(AgreementTypeMap.RegistrationAgreement);
export const showPrivateProtocols = createOpener(AgreementTypeMap.PrivacyAgreement);
export const showLawProtocols = createOpener(AgreementTypeMap.LegalDeclaration);
