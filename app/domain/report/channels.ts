/** Sales are told by these channels. */
export const flowChannels = ['全部', 'PC', '移动端', 'IOS', '安卓', 'H5', '微信小程序'];

/** Views are told by these, under these codes. */
export const channels = flowChannels.slice(0, -1);
export const subTerminals = ['ALL', 'PC', 'MOBILE', 'IOS', 'ANDROID', 'H5'];
