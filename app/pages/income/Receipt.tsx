import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';

export interface Params {
  /** The month, such as "2026-12". */
  settleMonth: string;
}

/** The receipt for a month's payout. */
export default function Receipt({ params: { settleMonth } }: ScreenProps<Params>) {
  const request = useActionRequest(
    { type: 'user/getHistoryCommissionReceipt', payload: { settleMonth } },
    { refetchOn: 'stale' },
  );
  return (
    <Screen headerTitle="电子回单">
      <AsyncContent
        {...request}
        empty={<EmptyState icon="kongyemianwenzhangliebiao-" text="您的电子回单尚未生成" />}
      >
        {(url) => (
          <ScrollView>
            <TouchableOpacity
              accessibilityLabel="查看大图"
              onPress={() => openImageViewer({ imageUrls: [url] })}
            >
              <Image.AutoHeight source={{ uri: url }} width={getWindowWidth()} />
            </TouchableOpacity>
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}
