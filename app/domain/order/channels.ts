/** An option for filtering a list; `value` 0 means no filter. */
export interface FilterOption {
  value: number;
  text: string;
}

/** Filter options for the client that an order was placed with. */
export const channelOptions: readonly FilterOption[] = [
  { value: 0, text: '所有渠道' },
  { value: 6, text: '小程序' },
  { value: 1, text: 'PC端' },
  { value: 5, text: 'H5端' },
  { value: 3, text: 'iOS端' },
  { value: 4, text: 'Android端' },
];

/** Names of the clients on order cards. */
export const channelNames: Partial<Record<number, string>> = {
  1: 'PC',
  3: 'iOS',
  4: 'android',
  5: 'H5',
  6: '小程序',
};
