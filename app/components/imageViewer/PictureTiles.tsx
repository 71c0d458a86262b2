import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { tileWidth } from 'app/components/style/tiles';
import { useWindowDimensions, View } from 'react-native';
import { openImageViewer } from './openImageViewer';

interface PictureTilesProps {
  addresses: readonly string[];
  /** How many stand side by side in a card. */
  columns?: number;
}

/** Pictures that somebody has added; a tap shows them over the whole window. */
export function PictureTiles({ addresses, columns = 3 }: PictureTilesProps) {
  const { width } = useWindowDimensions();
  if (addresses.length === 0) return null;
  const side = tileWidth(width - MARGINS, columns, GAP);
  return (
    <View style={styles.row}>
      {addresses.map((address, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand in the list twice
          key={index}
          onPress={() => openImageViewer({ imageUrls: addresses, index })}
          accessibilityLabel={`图片${index + 1}`}
        >
          <Image
            source={{ uri: address }}
            resizeMode="cover"
            style={[styles.picture, { width: side, height: side }]}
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
  picture: { borderRadius: theme.radius_sm },
});
