import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { parseHTML } from 'app/core/html/parseHTML';
import { parseLevelAST } from 'app/core/html/walkHTML';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';

/** Height divided by width of the banner images that operators upload. */
const ASPECT_RATIO = 70 / 359;

/** Returns the link and the image URL of a banner, which the server sends as HTML. */
function parseBanner(html: string) {
  const nodes = parseHTML(html);
  const first = (tag: string, attribute: string) =>
    parseLevelAST(nodes, ({ name, attrs }) => (name === tag ? attrs?.[attribute] : undefined)).at(0);
  return { link: first('a', 'href'), image: first('img', 'src') };
}

/** Banner above the search results. */
export function SearchBanner({ detail }: { detail: string }) {
  const navigation = useNavigation();
  const width = useWindowDimensions().width - 2 * space.sm;
  const { link, image } = useMemo(() => parseBanner(detail), [detail]);
  if (!image) return null;
  return (
    <TouchableOpacity
      style={[styles.box, { width, height: width * ASPECT_RATIO }]}
      onPress={() => link && jumpToLink(link, navigation)}
      accessibilityLabel="活动"
    >
      <Image.AutoHeight source={{ uri: image }} width={width} height={width * ASPECT_RATIO} />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  box: { margin: space.sm, overflow: 'hidden' },
});
