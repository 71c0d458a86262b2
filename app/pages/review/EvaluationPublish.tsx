import { FullButton } from 'app/components/kit/FullButton';
import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { NavBar } from 'app/components/kit/NavBar';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { AfterLoading } from 'app/components/loading/AfterLoading';
import { SmallBought } from 'app/components/order/SmallBought';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CommentText } from 'app/components/upload/CommentText';
import { MultiImagePicker } from 'app/components/upload/MultiImagePicker';
import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { isTrue } from 'app/core/parse';
import { formatAttributes } from 'app/domain/order/lines';
import type { ReviewedLine } from 'app/domain/review/ownReviews';
import { View } from 'react-native';
import { ReviewTagPicker } from './ReviewTagPicker';
import { Scores } from './Scores';
import { useReviewForm } from './useReviewForm';

export interface Params {
  skuOrder: ReviewedLine;
  itemId?: Id;
  /** Whether to add a follow-up to an existing review. By default the user writes the first review. */
  isPursue?: boolean;
  /** Reloads the previous screen after a change. */
  fetchData?: () => unknown;
}

const MAX_IMAGES = 5;

/** Form for reviewing a purchased item, or for adding a follow-up to the review. */
export default function EvaluationPublish({ navigation, params }: ScreenProps<Params>) {
  const { skuOrder, fetchData } = params;
  const isFirst = !isTrue(params.isPursue);
  const leave = () => {
    fetchData?.();
    navigation.goBack();
  };
  // Keep this screen in the stack, so that the user can submit the review again if it wasn't saved.
  const openReviews = () => {
    fetchData?.();
    return navigation.navigate('EvaluationCenter', { activeTab: 'commented' });
  };
  const { draft, change, addImage, publish } = useReviewForm({
    skuOrder,
    isFirst,
    onShowReviews: openReviews,
    onLeave: leave,
  });
  const { context, images, isAnonymous } = draft;
  const { isLoading } = useStoreRequest(
    { type: 'order/getCommentsTagsList', payload: { itemId: skuOrder.itemId } },
    ({ order }) => order.commentsTagsList,
  );
  const attrText = [formatAttributes(skuOrder, ', '), `${skuOrder.quantity}件`].filter(Boolean).join(', ');
  return (
    <View style={styles.screen}>
      <NavBar onLeftClick={leave}>{isFirst ? '发表评价' : '追加评价'}</NavBar>
      <ScrollView style={styles.form}>
        <SmallBought itemInfo={{ ...skuOrder, attrText }} />
        {isFirst && (
          <>
            <Scores scores={draft} onChange={change} />
            <ReviewTagPicker selected={draft.tagIds} onChange={(tagIds) => change({ tagIds })} />
          </>
        )}
        <AfterLoading isLoading={isFirst && isLoading}>
          <View style={styles.text}>
            <CommentText value={context} onChangeText={(typed) => change({ context: typed })} />
            <MultiImagePicker
              images={images}
              maxLength={MAX_IMAGES}
              emptyTip="添加照片"
              onUpload={addImage}
              onDelete={(position) => change({ images: images.filter((_, index) => index !== position) })}
            />
            {isFirst && (
              <View style={styles.anonymous}>
                <IconCheckBox
                  checked={isAnonymous}
                  onSelect={() => change({ isAnonymous: !isAnonymous })}
                  textChildren="匿名"
                />
                <Text style={font.note}>你的评价能帮助其它小伙伴哦～</Text>
              </View>
            )}
          </View>
        </AfterLoading>
      </ScrollView>
      <FullButton text="提交" style={styles.submit} onPress={publish} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  form: { flex: 1 },
  text: { gap: space.md, padding: space.md, backgroundColor: colors.white },
  anonymous: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  submit: { backgroundColor: colors.red },
});
