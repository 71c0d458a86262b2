import { Answered } from 'app/components/Answered';
import { RejustImg } from 'app/components/kit/RejustImg';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Screen } from 'app/components/Screen';
import { useAsked } from 'app/core/store/hooks';

/** The rules for promoters, as one picture. */
export default function RetailerRuleDesc() {
  const question = useAsked({ type: 'retailer/getRule' });
  return (
    <Screen isWhite headerTitle="规则说明">
      <Answered {...question} answer={question.answer?.values?.[0]?.value}>
        {(picture) => (
          <ScrollView>
            <RejustImg image={picture} />
          </ScrollView>
        )}
      </Answered>
    </Screen>
  );
}
