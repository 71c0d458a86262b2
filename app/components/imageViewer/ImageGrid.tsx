import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import { useWindowDimensions, View } from 'react-native';
import { openImageViewer } from './openImageViewer';

interface ImageGridProps {
  urls: readonly string[];
  /** How many stand side by side in a card. */
  columns?: number;
}

/** Pictures that somebody has added; a tap shows them over the whole window. */
export function ImageGrid({ urls, columns = 3 }: ImageGridProps) {
  const { width } = useWindowDimensions();
  if (urls.length === 0) return null;
  const side = getTileWidth(width - MARGINS, columns, GAP);
  return (
    <View style={styles.row}>
      {urls.map((url, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand in the list twice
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
/** Beside a card and in it, on both sides. */
const MARGINS = 48;

const styles = createStyles({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  image: { borderRadius: theme.radius_sm },
});
