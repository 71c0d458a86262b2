import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/kit/Toast';
import { waitsForPictures } from 'app/components/upload/upload';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { EvaluationSubmission } from 'app/records/review';
import type { ReviewedLine } from 'app/records/review/ownReviews';
import { useRef, useState } from 'react';

export interface ScoresGiven {
  describe: number;
  express: number;
  service: number;
}

interface ReviewDraft extends ScoresGiven {
  context: string;
  images: readonly { name: string; url: string }[];
  tagIds: readonly number[];
  /** Anonymous. */
  checked: boolean;
}

const emptyDraft: ReviewDraft = {
  context: '',
  describe: 5,
  express: 5,
  service: 5,
  images: [],
  tagIds: [],
  checked: false,
};

/** Only the first review scores and ticks. */
function submissionOf(skuOrderId: number, isFirst: boolean, draft: ReviewDraft): EvaluationSubmission {
  const { context, images, tagIds, checked, ...scores } = draft;
  return {
    context,
    skuOrderId,
    images: images.length ? JSON.stringify(images) : undefined,
    ...(isFirst && { ...scores, tagIds: tagIds.join(','), extra: JSON.stringify({ anonymous: checked }) }),
  };
}

interface Options {
  skuOrder: ReviewedLine;
  isFirst: boolean;
  /** Shows whether it has been published. */
  onLook: () => unknown;
  /** Goes back to where the review is shown. */
  onLeave: () => void;
}

/** What the user thinks of something bought, until it is published. */
export function useReviewForm({ skuOrder, isFirst, onLook, onLeave }: Options) {
  const dispatch = useDispatch();
  const [draft, setDraft] = useState(emptyDraft);
  const pictures = useRef(0);
  const isOpen = useIsMounted();
  const once = useSubmitOnce({
    act: isFirst ? '评价' : '追加评价',
    place: { name: '评价中心', open: onLook },
    to: skuOrder.id,
  });
  return {
    draft,
    change: (part: Partial<ReviewDraft>) => setDraft((before) => ({ ...before, ...part })),
    addPicture(url: string) {
      pictures.current += 1;
      const picture = { name: `image${pictures.current}`, url };
      setDraft((before) => ({ ...before, images: [...before.images, picture] }));
    },
    async publish() {
      if (!draft.context.trim()) return Toast.info('最少一个字才能提交呦～', 1);
      if (waitsForPictures()) return undefined;
      const params = submissionOf(skuOrder.id, isFirst, draft);
      const isTaken = await once(() => dispatch({ type: 'order/publishEvaluation', payload: { params } }));
      if (!isTaken) return Toast.info(NETWORK_TEXT);
      if (isOpen()) Toast.success('评价成功', 1);
      return onLeave();
    },
  };
}
