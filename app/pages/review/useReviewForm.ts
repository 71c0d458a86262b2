import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/overlay/Toast';
import { warnIfUploading } from 'app/components/upload/upload';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { EvaluationSubmission } from 'app/domain/review';
import type { ReviewedLine } from 'app/domain/review/ownReviews';
import { useRef, useState } from 'react';

export interface ReviewScores {
  describe: number;
  express: number;
  service: number;
}

interface ReviewDraft extends ReviewScores {
  context: string;
  images: readonly { name: string; url: string }[];
  tagIds: readonly number[];
  isAnonymous: boolean;
}

const emptyDraft: ReviewDraft = {
  context: '',
  describe: 5,
  express: 5,
  service: 5,
  images: [],
  tagIds: [],
  isAnonymous: false,
};

/** Omits scores, tags and the anonymity setting from a follow-up, because only the first review has them. */
function toSubmission(skuOrderId: number, isFirst: boolean, draft: ReviewDraft): EvaluationSubmission {
  const { context, images, tagIds, isAnonymous, ...scores } = draft;
  return {
    context,
    skuOrderId,
    images: images.length ? JSON.stringify(images) : undefined,
    ...(isFirst && {
      ...scores,
      tagIds: tagIds.join(','),
      extra: JSON.stringify({ anonymous: isAnonymous }),
    }),
  };
}

interface ReviewFormOptions {
  skuOrder: ReviewedLine;
  isFirst: boolean;
  /**
   * Opens the list of reviews. Called if the response was lost, so that the user can check whether the review was
   * saved.
   */
  onShowReviews: () => unknown;
  /** Called once the review has been saved, to close the form. */
  onLeave: () => void;
}

/** Keeps the draft of a review or follow-up, and publishes it. */
export function useReviewForm({ skuOrder, isFirst, onShowReviews, onLeave }: ReviewFormOptions) {
  const dispatch = useDispatch();
  const [draft, setDraft] = useState(emptyDraft);
  const imageCount = useRef(0);
  const isMounted = useIsMounted();
  const submitOnce = useSubmitOnce({
    actionName: isFirst ? '评价' : '追加评价',
    resultScreen: { name: '评价中心', open: onShowReviews },
    targetId: skuOrder.id,
  });
  return {
    draft,
    change: (part: Partial<ReviewDraft>) => setDraft((previous) => ({ ...previous, ...part })),
    addImage(url: string) {
      imageCount.current += 1;
      const image = { name: `image${imageCount.current}`, url };
      setDraft((previous) => ({ ...previous, images: [...previous.images, image] }));
    },
    async publish() {
      if (!draft.context.trim()) return Toast.info('最少一个字才能提交呦～', 1);
      if (warnIfUploading()) return undefined;
      const params = toSubmission(skuOrder.id, isFirst, draft);
      const isAccepted = await submitOnce(() =>
        dispatch({ type: 'order/publishEvaluation', payload: { params } }),
      );
      if (!isAccepted) return Toast.info(NETWORK_ERROR_MESSAGE);
      if (isMounted()) Toast.success('评价成功', 1);
      return onLeave();
    },
  };
}
