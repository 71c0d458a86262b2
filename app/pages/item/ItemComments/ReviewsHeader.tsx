import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { ComponentTag, type ReviewTag } from 'app/components/review/ComponentTag';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { parseJson } from 'app/core/parse';
import { useAppState } from 'app/core/store/hooks';
import type { CommentTag } from 'app/domain/review';
import { View } from 'react-native';

const TABS = [
  { name: '全部', value: 'count' },
  { name: '晒图', value: 'displayCount' },
  { name: '追评', value: 'pursueCount' },
] as const;

/** Limits the reviews to a tab, such as those with images, and to a tag. */
export interface ReviewFilter {
  tab?: string;
  tagId?: number;
}

interface ReviewsHeaderProps {
  commentRate?: number | string;
  tags: CommentTag[];
  filter: ReviewFilter;
  onChange: (filter: ReviewFilter) => void;
}

/** The percentage of positive reviews, and the tabs and tags to filter them. */
export function ReviewsHeader({ commentRate, tags, filter, onChange }: ReviewsHeaderProps) {
  const navigation = useNavigation();
  const setting = useAppState(({ system }) => system['app.evaluation.setting'].value);
  const { img, evaluationUrl } = parseJson<{ img?: string; evaluationUrl?: string }>(setting, {});

  const isCurrent = ({ id, value }: ReviewTag) => (id ? id === filter.tagId : value === filter.tab);
  const toggle = (tag: ReviewTag) => {
    const selected = !isCurrent(tag);
    onChange(
      tag.id
        ? { ...filter, tagId: selected ? tag.id : undefined }
        : { ...filter, tab: selected ? tag.value : undefined },
    );
  };
  return (
    <View style={styles.head}>
      {commentRate !== undefined && (
        <Text style={styles.rate}>
          好评率：<Text style={styles.percent}>{`${commentRate}%`}</Text>
        </Text>
      )}
      <ComponentTag
        tagList={[...TABS, ...tags]}
        layer={2}
        isCurrent={isCurrent}
        onSwitch={toggle}
        wrapStyle={styles.tags}
      />
      {img && (
        <TouchableOpacity onPress={() => jumpToLink(evaluationUrl, navigation)} accessibilityLabel="活动">
          <Image source={{ uri: img }} resizeMode="stretch" style={styles.image} />
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = createStyles({
  head: { marginBottom: 8, backgroundColor: colors.white },
  rate: { ...font.body, paddingTop: 12, paddingHorizontal: 12, lineHeight: 24 },
  percent: { ...font.headline, color: colors.red },
  tags: { paddingHorizontal: 12 },
  image: { width: '100%', height: 128 },
});
