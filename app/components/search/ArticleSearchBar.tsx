import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { SearchInput } from './SearchInput';

/** Looks like a search field above the help articles. Tapping it opens the search for articles. */
export const ArticleSearchBar = ({ onPress }: { onPress: () => unknown }) => (
  <SearchInput
    isText
    iconLeft
    iconRight={false}
    wrapStyle={styles.search}
    left={<Text style={styles.label}>热点问题</Text>}
    inputProps={{ text: '有问题？搜一下哦', onPress }}
  />
);

const styles = createStyles({
  search: { height: 48, flexShrink: 0, backgroundColor: colors.white },
  label: { ...font.heading, marginLeft: space.md },
});
