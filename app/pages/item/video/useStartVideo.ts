import { alert } from 'app/components/dialog/alertDialog';
import { Toast } from 'app/components/overlay/Toast';
import { isOnWifi } from 'app/core/device/isOnWifi';
import { isConnected } from 'app/core/device/network';
import type { ItemVideoInfo } from 'app/domain/item';
import { useRef } from 'react';

const VIDEO_QUALITY = 'FD';

/** Returns a function that plays the item's video. On mobile data, it first asks for confirmation, but only once. */
export function useStartVideo({ playInfos = [] }: ItemVideoInfo) {
  const hasAgreed = useRef(false);
  return async (play: (uri: string) => unknown) => {
    const uri = playInfos.find(({ definition }) => definition === VIDEO_QUALITY)?.playURL;
    if (!uri) return Toast.info('播放视频出错', 2);
    if (!(await isConnected())) return Toast.info('当前网络无法访问，请检查网络连接');
    if (hasAgreed.current || (await isOnWifi())) return play(uri);
    const agree = () => {
      hasAgreed.current = true;
      return play(uri);
    };
    alert('', '当前网络非wifi环境，是否继续播放视频？', [
      { text: '取消' },
      { text: '确定', type: 'warning', onPress: agree },
    ]);
  };
}
