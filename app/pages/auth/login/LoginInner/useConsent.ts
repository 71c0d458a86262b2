import { detectAgreementUpdate } from 'app/components/agreement/detectAgreementUpdate';
import { showAgreement } from 'app/components/agreement/showAgreement';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getParsedStore, setStore } from 'app/core/storage/deviceStore';
import { useEffect, useState } from 'react';

const hasConsented = async () => {
  await detectAgreementUpdate();
  return (await getParsedStore<boolean>('isNotFirstLogin')) === true;
};

/** The consent to the agreements: asked for at the first login on this device, and again when they have changed. */
export function useConsent() {
  const { goBack } = useNavigation();
  const [isAgreed, setAgreed] = useState(false);

  useEffect(() => {
    let isOpen = true;
    const confirm = () => {
      void setStore('isNotFirstLogin', true);
      setAgreed(true);
    };
    // Without an answer the consent is asked for at the login.
    hasConsented().then(
      (hasConsent) => isOpen && !hasConsent && showAgreement(goBack, confirm),
      () => {},
    );
    return () => {
      isOpen = false;
    };
  }, [goBack]);

  const showConsent = () =>
    showAgreement(
      () => {},
      () => setAgreed(true),
    );
  return { isAgreed, setAgreed, ask: showConsent };
}
