export interface Channel {
  value: number;
  text: string;
}

export const ALL_CHANNELS: Channel = { value: 0, text: '所有渠道' };

/** Where people buy, as the list can be narrowed. */
export const CHANNELS: readonly Channel[] = [
  ALL_CHANNELS,
  { value: 6, text: '小程序' },
  { value: 1, text: 'PC端' },
  { value: 5, text: 'H5端' },
  { value: 3, text: 'iOS端' },
  { value: 4, text: 'Android端' },
];

const TAGS: Partial<Record<number, string>> = { 1: 'PC', 3: 'iOS', 4: 'android', 5: 'H5', 6: '小程序' };

export const channelTag = (channel = 0) => TAGS[channel] ?? '其他';
