import { Toast } from 'app/components/overlay/Toast';
import { onConnectionLost } from 'app/core/device/network';
import { onBackground } from 'app/core/device/onBackground';
import { withHttps } from 'app/core/imageUrl';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer } from 'expo-video';
import { useEffect, useRef, useState } from 'react';

const OFFLINE = '当前网络无法访问，请检查网络连接';
const BROKEN = '播放视频出错';
const REPORTS_PER_SECOND = 2;

/**
 * Plays a video immediately, from `startAt` (in seconds), until another screen covers it. If it fails, the user sees a
 * message, and `onFailure` is called.
 */
export function useVideoPlayback(uri: string, onFailure: () => void, startAt = 0) {
  const [isEnd, setEnd] = useState(false);
  const player = useVideoPlayer({ uri: withHttps(uri), useCaching: true }, (created) => {
    created.timeUpdateEventInterval = 1 / REPORTS_PER_SECOND;
  });
  const firstSecond = useRef(startAt);
  useEffect(() => {
    if (firstSecond.current) player.currentTime = firstSecond.current;
    player.play();
  }, [player]);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (isCovered) player.pause();
  }, [isCovered, player]);
  // The phone only pauses videos that are playing. One that is still loading would start in the background.
  useEffect(() => onBackground(() => player.pause()), [player]);

  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const { currentTime, bufferedPosition } = useEvent(player, 'timeUpdate', {
    currentTime: 0,
    bufferedPosition: 0,
    currentLiveTimestamp: null,
    currentOffsetFromLive: null,
  });

  const fail = useRef((_: string, __?: number) => {});
  fail.current = (message, seconds) => {
    player.pause();
    Toast.info(message, seconds);
    onFailure();
  };
  useEventListener(player, 'playToEnd', () => {
    player.pause();
    player.currentTime = 0;
    setEnd(true);
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') fail.current(BROKEN, 2);
  });
  useEffect(() => onConnectionLost(() => fail.current(OFFLINE)), []);

  const play = () => {
    setEnd(false);
    player.play();
  };
  return {
    player,
    isPlaying,
    isEnd,
    /** True while too little of the video has loaded to play it. */
    isLoading: status !== 'readyToPlay',
    duration: player.duration || 0,
    currentTime,
    bufferedPosition,
    play,
    pause: () => player.pause(),
    toggle: () => (player.playing ? player.pause() : play()),
    seek(time: number) {
      player.currentTime = time;
      if (isEnd) play();
    },
  };
}

export type VideoPlayback = ReturnType<typeof useVideoPlayback>;
