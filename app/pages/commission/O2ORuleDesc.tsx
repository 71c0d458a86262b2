import { AsyncContent } from 'app/components/AsyncContent';
import { ScrollView } from 'app/components/kit/ScrollView';
import { WebView } from 'app/components/kit/WebView';
import { Screen } from 'app/components/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';

const LOOKS = `
body { padding: 12px; }
img { width: 100%; }`;

/** The rules of commissions for the owners of partner shops. */
export default function O2ORuleDesc() {
  const request = useActionRequest({ type: 'user/getO2ORuleDesc' });
  return (
    <Screen isWhite headerTitle="总部通知">
      <AsyncContent {...request}>
        {(rules) => (
          <ScrollView scrollsChildToFocus={false}>
            <WebView Html={rules} css={LOOKS} />
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}
