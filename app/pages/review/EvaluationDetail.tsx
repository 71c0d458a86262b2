import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { isTrue } from 'app/core/parse';
import { useDispatch } from 'app/core/store/hooks';
import { findReview, type ReviewedLine } from 'app/domain/review/ownReviews';
import { View } from 'react-native';
import { EvaluationCard } from './EvaluationCard';

export interface Params {
  /** ID of the order line, not of the order. */
  orderId: Id;
  /**
   * The reviewed order line. Undefined if a link opened the screen: then the item and the follow-up button are missing.
   */
  skuOrder?: ReviewedLine;
  itemId?: Id;
  /** Reloads the previous screen after a change. */
  fetchData?: () => unknown;
}

/** Shows the user's own review of a purchased item, with follow-ups and the shop's replies. */
export default function EvaluationDetail({ navigation, params }: ScreenProps<Params>) {
  const { orderId, skuOrder, fetchData } = params;
  const dispatch = useDispatch();
  const request = useRequest(
    async () => findReview(await dispatch({ type: 'order/getEvaluationSingle', payload: { orderId } })),
    [dispatch, orderId],
    { refetchOn: 'stale' },
  );
  const refresh = () => {
    void request.refetch();
    fetchData?.();
  };
  const followUp = (line: ReviewedLine) =>
    navigation.navigate('EvaluationPublish', {
      skuOrder: line,
      itemId: line.itemId,
      isPursue: true,
      fetchData: refresh,
    });
  return (
    <Screen headerTitle="评价详情">
      <AsyncContent {...request}>
        {(review) =>
          review && (
            <>
              <ScrollView style={styles.content}>
                <EvaluationCard review={review} skuOrder={skuOrder} />
              </ScrollView>
              {skuOrder && isTrue(review.comment.canAddComment) && (
                <TouchableOpacity style={styles.bar} onPress={() => followUp(skuOrder)}>
                  <View style={styles.field}>
                    <Text style={font.note}>写写使用心得，分享给想买的小伙伴们吧～</Text>
                  </View>
                  <View style={styles.button}>
                    <Text style={styles.buttonText}>追评</Text>
                  </View>
                </TouchableOpacity>
              )}
            </>
          )
        }
      </AsyncContent>
    </Screen>
  );
}

const HEIGHT = 32;

const styles = createStyles({
  content: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.md,
    paddingVertical: space.sm,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  field: {
    flex: 1,
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.background,
  },
  button: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: space.lg,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.red,
  },
  buttonText: { ...font.body, color: colors.white },
});
