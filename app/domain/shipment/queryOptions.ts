/** Platforms that the goods can be bought on. The first one is our own. */
export const channelConfig = [
  { value: 'QVSC', label: '曜岑商城' },
  { value: 'TAOBAO', label: '淘宝' },
  { value: 'JDPOP', label: '京东POP' },
  { value: 'SUNINGPOP', label: '苏宁POP' },
  { value: 'VIP_SHOP', label: '唯品会' },
  { value: 'PINDUODUO', label: '拼多多' },
  { value: 'PLG', label: '朋乐购' },
  { value: 'WSC', label: '微商城' },
  { value: 'DDW', label: '当当网' },
  { value: 'GONGHANG', label: '工行' },
  { value: 'JIANHANG', label: '建行' },
  { value: 'QITA', label: '其他' },
];

/** Carriers that support tracking by number. */
export const shipmentConfig = [
  { value: 'JD', label: '京东物流' },
  { value: 'SF', label: '顺丰物流' },
  { value: 'BD', label: '德邦物流' },
];

export const getCarrierName = (code?: string) => shipmentConfig.find(({ value }) => value === code)?.label;
