import { alert } from 'app/components/dialog/alertDialog';
import { createStyles } from 'app/components/style/createStyles';
import { isOnWifi } from 'app/core/device/isOnWifi';
import { canSaveFiles } from 'app/core/edition';
import { formatCdnWithoutCompress } from 'app/core/imageUrl';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { View } from 'react-native';
import { DownloadButton } from './DownloadButton';
import { DownloadState } from './DownloadState';
import { MaterialVideoPlayer } from './MaterialVideoPlayer';
import type { Downloads } from './useDownloads';

/** Makes the image service return a frame of the video, taken one second after the start. */
const SNAPSHOT_QUERY = '?x-oss-process=video/snapshot,t_1000,f_jpg,w_800,h_600,m_fast';

interface MaterialVideoProps {
  video: string;
  downloads: Downloads;
  onResize: () => void;
}

/** The video of a material, with a download button. */
export function MaterialVideo({ video, downloads, onResize }: MaterialVideoProps) {
  const getIsFocused = useGetIsFocused();
  const start = () => downloads.downloadOne(video);
  const download = async () => {
    const needsConfirmation = canSaveFiles && !downloads.isRunning(video);
    if (!needsConfirmation || (await isOnWifi().catch(() => false))) return start();
    if (!getIsFocused()) return;
    alert(
      '',
      '下载视频需要网络流量，是否确认下载？',
      [{ text: '取消' }, { text: '确定', type: 'primary', onPress: start }],
      false,
    );
  };
  const url = formatCdnWithoutCompress(video);
  return (
    <View style={styles.block}>
      <MaterialVideoPlayer videoUri={url} cover={url + SNAPSHOT_QUERY} onResize={onResize} />
      <DownloadState url={video} downloads={downloads} style={styles.state} />
      <DownloadButton label="视频" onPress={() => void download()} />
    </View>
  );
}

const styles = createStyles({
  block: { marginHorizontal: 20 },
  state: { top: 0, left: 0, width: 80 },
});
