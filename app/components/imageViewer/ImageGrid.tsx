import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import { useWindowDimensions, View } from 'react-native';
import { openImageViewer } from './openImageViewer';

interface ImageGridProps {
  urls: readonly string[];
  /** Number of images in a row. By default 3. */
  columns?: number;
}

/** Images that a user has uploaded, as a grid in a card. Tapping an image opens it in full screen. */
export function ImageGrid({ urls, columns = 3 }: ImageGridProps) {
  const { width } = useWindowDimensions();
  if (urls.length === 0) return null;
  const side = getTileWidth(width - MARGINS, columns, GAP);
  return (
    <View style={styles.row}>
      {urls.map((url, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: an image may be in the list twice
          key={index}
          onPress={() => openImageViewer({ imageUrls: urls, index })}
          accessibilityLabel={`图片${index + 1}`}
        >
          <Image
            source={{ uri: url }}
            resizeMode="cover"
            style={[styles.image, { width: side, height: side }]}
          />
        </TouchableOpacity>
      ))}
    </View>
  );
}

const GAP = 10;
/** The total of the card's margins and paddings on both sides. */
const MARGINS = 48;

const styles = createStyles({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  image: { borderRadius: theme.radius_sm },
});
