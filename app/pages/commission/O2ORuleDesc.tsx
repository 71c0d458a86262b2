import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { ScrollView } from 'app/components/kit/ScrollView';
import { WebView } from 'app/components/kit/WebView';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useAsked } from 'app/core/store/hooks';
import { View } from 'react-native';

const LOOKS = `
body { padding: 12px; }
img { width: 100%; height: auto; }`;

/** The rules of commissions for the owners of partner shops. */
export default function O2ORuleDesc() {
  const question = useAsked({ type: 'user/getO2ORuleDesc' });
  return (
    <View style={styles.screen}>
      <Header headerTitle="总部通知" />
      <Answered {...question}>
        {(rules) => (
          <ScrollView>
            <WebView Html={rules} css={LOOKS} />
          </ScrollView>
        )}
      </Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
