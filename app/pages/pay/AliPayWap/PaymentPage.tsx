import { ListEmpty } from 'app/components/list/ListEmpty';
import { SiteView } from 'app/components/webPage/SiteView';

export interface PaymentPageProps {
  address: string;
  /** Hears wherever the page goes, and whether it could go back from there. */
  onAddress: (address: string, canGoBack: boolean) => void;
}

/** Shows the page of a payment provider. */
export const PaymentPage = ({ address, onAddress }: PaymentPageProps) => (
  <SiteView
    address={address}
    onNavigationStateChange={({ url, canGoBack }) => onAddress(url, canGoBack)}
    mixedContentMode="always"
    scalesPageToFit={false}
    startInLoadingState
    renderFailure={(retry) => <ListEmpty title="重新载入" onPress={retry} />}
  />
);
