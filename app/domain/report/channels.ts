/** Channels of the sales report. `TradeChannelMetrics.channel` is an index in this list. */
export const flowChannels = ['全部', 'PC', '移动端', 'IOS', '安卓', 'H5', '微信小程序'];

/** Channels of the traffic report. `subTerminals` has their codes, in the same order. */
export const channels = flowChannels.slice(0, -1);
export const subTerminals = ['ALL', 'PC', 'MOBILE', 'IOS', 'ANDROID', 'H5'];
