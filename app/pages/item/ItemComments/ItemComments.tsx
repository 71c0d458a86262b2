import { ListEmpty } from 'app/components/list/ListEmpty';
import { ListView, type PageParams } from 'app/components/list/ListView';
import { EndOfList } from 'app/components/list/PageFooter';
import { type ListViewRef, useRefreshOnChange } from 'app/components/list/usePager';
import { createStyles } from 'app/components/style/createStyles';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { CommentRow } from 'app/domain/review';
import { images } from 'app/images';
import { getCurrentItem } from 'app/models/item';
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ItemHeader, useHeaderHeight } from '../header/ItemHeader';
import { ReviewRow } from './ReviewRow';
import { type ReviewFilter, ReviewsHeader } from './ReviewsHeader';

export interface Params {
  itemId: Id;
  /** The percentage of positive reviews. */
  commentRate?: number | string;
}

const renderReview = (review: CommentRow) => <ReviewRow review={review} />;

/** Lists all reviews of an item. */
export default function ItemComments({ params: { itemId, commentRate } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const headerHeight = useHeaderHeight();
  const { bottom } = useSafeAreaInsets();
  const entry = useAppState((state) => getCurrentItem(state, itemId));
  const [filter, setFilter] = useState<ReviewFilter>({ tab: 'count' });
  const list = useRef<ListViewRef>(null);

  const load = ({ pageNo, pageSize }: PageParams) =>
    dispatch({
      type: 'item/getCommentsList',
      payload: {
        itemId,
        pageNo,
        pageSize,
        tagId: filter.tagId,
        hasDisplay: filter.tab === 'displayCount' || undefined,
        hasPursue: filter.tab === 'pursueCount' || undefined,
      },
    });
  useRefreshOnChange(list, filter);

  const renderHeader = useCallback(
    () => (
      <ReviewsHeader
        commentRate={commentRate}
        tags={entry?.commentsTagsList ?? []}
        filter={filter}
        onChange={setFilter}
      />
    ),
    [commentRate, entry?.commentsTagsList, filter],
  );
  return (
    <View style={[styles.screen, { paddingTop: headerHeight, paddingBottom: bottom }]}>
      <ListView
        ref={list}
        onFetch={load}
        renderRow={renderReview}
        keyExtractor={({ comment }) => comment.id}
        renderHeader={renderHeader}
        renderEmpty={() => <ListEmpty text="暂无评价" emptyImg={images['empty/comment-empty']} hideButton />}
        paginationAllLoadedView={() => <EndOfList>没有更多了~</EndOfList>}
        style={styles.list}
      />
      <ItemHeader
        item={entry?.item.item ?? { id: Number(itemId) }}
        tabs={tabs}
        activeIndex={0}
        onTabPress={() => {}}
      />
    </View>
  );
}

const tabs = [{ name: '评价' }];

const styles = createStyles({
  screen: { flex: 1 },
  list: { flex: 1 },
});
