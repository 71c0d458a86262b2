import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { Image } from 'app/components/kit/Image';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { createStyles } from 'app/components/style/createStyles';
import { getTileWidth } from 'app/components/style/tiles';
import { canSaveFiles } from 'app/core/edition';
import type { MaterialDetail } from 'app/domain/material';
import { useWindowDimensions, View } from 'react-native';
import { DownloadButton } from './DownloadButton';
import { DownloadState } from './DownloadState';
import type { Downloads } from './useDownloads';

interface MaterialImageGridProps {
  material: MaterialDetail;
  urls: readonly string[];
  downloads: Downloads;
}

/** The images in three columns, each with a download button. */
export function MaterialImageGrid({ material: { id, shareFlag }, urls, downloads }: MaterialImageGridProps) {
  const { width } = useWindowDimensions();
  const side = getTileWidth(width - LEFT - RIGHT, 3, GAP);
  const open = (url: string) =>
    openImageViewer({
      imageUrls: [url],
      backgroundColor: 'rgba(0,0,0,.7)',
      longPress: true,
      materialId: id,
      compress: false,
    });
  return (
    <View style={styles.grid}>
      {urls.map((url, index) => (
        <View key={url}>
          <OptionalTouchable
            onPress={shareFlag === 0 ? () => open(url) : undefined}
            accessibilityLabel={`图片${index + 1}`}
          >
            <Image source={{ uri: url }} resizeMode="cover" style={{ width: side, height: side }} />
          </OptionalTouchable>
          <DownloadState url={url} downloads={downloads} style={styles.state} />
          {canSaveFiles && (
            <DownloadButton label={`图片${index + 1}`} onPress={() => downloads.downloadOne(url)} />
          )}
        </View>
      ))}
    </View>
  );
}

const LEFT = 20;
const RIGHT = 19;
const GAP = 6;

const styles = createStyles({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingLeft: LEFT },
  state: { right: 0, bottom: 0, left: 0 },
});
