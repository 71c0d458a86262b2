import { ListEmpty } from 'app/components/list/ListEmpty';
import { WebsiteView } from 'app/components/webPage/WebsiteView';

export interface PaymentPageProps {
  url: string;
  /** Called with each URL that the page opens, and whether the user can go back from there. */
  onUrlChange: (url: string, canGoBack: boolean) => void;
}

/** Web view for the page of a payment provider. */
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
