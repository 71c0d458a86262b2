import { Answered } from 'app/components/Answered';
import { ScrollView } from 'app/components/kit/ScrollView';
import { WebView } from 'app/components/kit/WebView';
import { Screen } from 'app/components/Screen';
import { useAsked } from 'app/core/store/hooks';

const LOOKS = `
body { padding: 12px; }
img { width: 100%; }`;

/** The rules of commissions for the owners of partner shops. */
export default function O2ORuleDesc() {
  const question = useAsked({ type: 'user/getO2ORuleDesc' });
  return (
    <Screen isWhite headerTitle="总部通知">
      <Answered {...question}>
        {(rules) => (
          <ScrollView scrollsChildToFocus={false}>
            <WebView Html={rules} css={LOOKS} />
          </ScrollView>
        )}
      </Answered>
    </Screen>
  );
}
