import { ScrollView } from 'app/components/kit/ScrollView';
import { WebView } from 'app/components/kit/WebView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';

const CONTENT_CSS = `
body { padding: 12px; }
img { width: 100%; }`;

/** Explains the commissions of partner shops to their owners. */
export default function O2ORuleDesc() {
  const request = useActionRequest({ type: 'user/getO2ORuleDesc' });
  return (
    <Screen isWhite headerTitle="总部通知">
      <AsyncContent {...request}>
        {(rules) => (
          <ScrollView scrollsChildToFocus={false}>
            <WebView Html={rules} css={CONTENT_CSS} />
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}
