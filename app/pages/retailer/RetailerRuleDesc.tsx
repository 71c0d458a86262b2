import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { RejustImg } from 'app/components/kit/RejustImg';
import { ScrollView } from 'app/components/kit/ScrollView';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useAsked } from 'app/core/store/hooks';
import { View } from 'react-native';

/** The rules for promoters, as one picture. */
export default function RetailerRuleDesc() {
  const question = useAsked({ type: 'retailer/getRule' });
  return (
    <View style={styles.screen}>
      <Header headerTitle="规则说明" />
      <Answered {...question} answer={question.answer?.values?.[0]?.value}>
        {(picture) => (
          <ScrollView>
            <RejustImg image={picture} />
          </ScrollView>
        )}
      </Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
