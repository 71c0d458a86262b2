import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useAtom } from 'app/core/atom';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Downloads } from './useDownloads';

interface DownloadStateProps {
  url: string;
  downloads: Downloads;
  style: StyleProp<ViewStyle>;
}

/** Shows the progress of a file's download, or that it has failed. Hidden before and after the download. */
export function DownloadState({ url, downloads: { state }, style }: DownloadStateProps) {
  const download = useAtom({ subscribe: state.subscribe, get: () => state.get()[url] });
  if (!download || download.finish) return null;
  return (
    <View style={[styles.band, style]} pointerEvents="none">
      <Text style={styles.text}>{download.fail ? '下载失败' : `下载中${download.progress}%`}</Text>
    </View>
  );
}

const styles = createStyles({
  band: {
    position: 'absolute',
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.maskPale,
  },
  text: { ...font.small, color: colors.white },
});
