import { ListEmpty } from 'app/components/list/ListEmpty';
import { WebsiteView } from 'app/components/webPage/WebsiteView';

export interface PaymentPageProps {
  url: string;
  /** Hears wherever the page goes, and whether it could go back from there. */
  onUrlChange: (url: string, canGoBack: boolean) => void;
}

/** Shows the page of a payment provider. */
export const PaymentPage = ({ url, onUrlChange }: PaymentPageProps) => (
  <WebsiteView
    url={url}
    onNavigationStateChange={(state) => onUrlChange(state.url, state.canGoBack)}
    mixedContentMode="always"
    scalesPageToFit={false}
    startInLoadingState
    renderError={(retry) => <ListEmpty title="重新载入" onPress={retry} />}
  />
);
