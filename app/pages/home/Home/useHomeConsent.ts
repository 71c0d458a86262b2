import { detectAgreementUpdate } from 'app/components/agreement/detectAgreementUpdate';
import { showAgreement } from 'app/components/agreement/showAgreement';
import { isWeb } from 'app/core/edition';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { getParsedStore, setStore } from 'app/core/storage/deviceStore';
import { leaveWebsite } from 'app/shell/browser/leaveWebsite';
import { useEffect } from 'react';

const hasConsented = async () => {
  await detectAgreementUpdate();
  return (await getParsedStore<boolean>('isShowHomeAgreement')) === true;
};

/**
 * Asks website visitors on the home page to accept the agreements: once, and again when the agreements have changed.
 */
export function useHomeConsent() {
  const getIsFocused = useGetIsFocused();
  useEffect(() => {
    if (!isWeb) return;
    const confirm = () => void setStore('isShowHomeAgreement', true);
    // Ignore errors. The next visit checks it again.
    hasConsented().then(
      (hasConsent) => !hasConsent && getIsFocused() && showAgreement(leaveWebsite, confirm),
      () => {},
    );
  }, [getIsFocused]);
}
