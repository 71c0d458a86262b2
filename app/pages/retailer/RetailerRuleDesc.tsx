import { RejustImg } from 'app/components/kit/RejustImg';
import { ScrollView } from 'app/components/kit/ScrollView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';

/** The rules for promoters, which are an image from the server. */
export default function RetailerRuleDesc() {
  const request = useActionRequest({ type: 'retailer/getRule' });
  return (
    <Screen isWhite headerTitle="规则说明">
      <AsyncContent {...request} data={request.data?.values?.[0]?.value}>
        {(image) => (
          <ScrollView>
            <RejustImg image={image} />
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}
