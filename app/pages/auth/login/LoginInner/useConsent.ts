import { detectAgreementUpdate } from 'app/components/agreement/detectAgreementUpdate';
import { showAgreement } from 'app/components/agreement/showAgreement';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getParsedStore, setStore } from 'app/core/storage/deviceStore';
import { useEffect, useState } from 'react';

const hasConsented = async () => {
  await detectAgreementUpdate();
  return (await getParsedStore<boolean>('isNotFirstLogin')) === true;
};

/**
 * The user's consent to the agreements. The dialog opens at the first login on this device, and again after the
 * agreements have changed.
 */
export function useConsent() {
  const { goBack } = useNavigation();
  const [isAgreed, setAgreed] = useState(false);

  useEffect(() => {
    let isOpen = true;
    const confirm = () => {
      void setStore('isNotFirstLogin', true);
      setAgreed(true);
    };
    // If the agreements can't be checked, the user is asked when they submit the login form.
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
  return { isAgreed, setAgreed, showConsent };
}
