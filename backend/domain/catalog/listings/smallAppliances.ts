import { type Department, listing } from './listing';

export const smallAppliances: Department = {
  id: 17,
  name: '生活小家电',
  categories: [
    {
      id: 171,
      name: '厨房小电',
      sizeName: '容量',
      features: [
        ['一键开做', '放进去，去忙别的'],
        ['好清洗', '内胆拆下来，水一冲就净'],
      ],
      parameters: { 控制方式: '触控', 保修: '整机一年' },
      dimensions: [260, 330, 220, 4],
      listings: [
        listing(
          'riceCooker',
          'FS-4006',
          '曜岑 4升IH电饭煲 柴火饭 低糖 24小时预约',
          '一粒米，也有锅巴香',
          'white graphite',
          { '3升': 399, '4升': 499, '5升': 599 },
        ),
        listing(
          'kettle',
          'K1-17D',
          '小曜 1.7升复古电热水壶 316不锈钢 保温',
          '早上的第一壶水',
          'champagne green white',
          { '1.7升': 129 },
        ),
        listing(
          'blender',
          'PB-1800',
          '曜岑 破壁机 低音降噪 冷热双杯 豆浆果汁',
          '六点的豆浆，不吵醒孩子',
          'green white',
          { '1.75升': 699 },
        ),
        listing(
          'airFryer',
          'AF-55D',
          '小曜 5.5升可视空气炸锅 免翻面 少油',
          '看得见的酥脆',
          'blue white rose',
          { '5.5升': 299 },
        ),
        listing(
          'coffeeMaker',
          'CM-2009',
          '曜岑 意式半自动咖啡机 20帕 蒸汽打奶泡',
          '楼下咖啡馆，搬回家',
          'black red',
          { '1.5升': 1299 },
        ),
        listing(
          'riceCooker',
          'FS-2003',
          '小曜 2升迷你电饭煲 一人食 快煮',
          '一个人也好好吃饭',
          'rose white green',
          { '2升': 199 },
        ),
        listing('blender', 'PB-600', '小曜 便携榨汁机 双杯 辅食机', '宝宝的第一口果泥', 'rose green', {
          '0.6升': 159,
        }),
        listing('kettle', 'K2-15S', '曜岑 1.5升恒温电水壶 养生 冲奶', '45℃，一直等着你', 'white silver', {
          '1.5升': 199,
        }),
        listing('pan', 'GJ-28W', '曜岑 28厘米麦饭石不粘炒锅 少油烟', '煎蛋滑着走', 'graphite rose', {
          '28厘米': 169,
          '32厘米': 199,
        }),
      ],
    },
    {
      id: 172,
      name: '个护与衣护',
      sizeName: '版本',
      features: [['温柔对待每一天', '恒温不伤发，蒸汽不伤衣']],
      parameters: { 保修: '整机一年' },
      dimensions: [230, 90, 260, 1],
      listings: [
        listing(
          'hairDryer',
          'HD-110',
          '小曜 高速电吹风 11万转 负离子护发 速干',
          '三分钟吹干长发',
          'white rose green',
          { 标准版: 399, 礼盒版: 499 },
        ),
        listing(
          'garmentSteamer',
          'HY-GS20',
          '曜岑 挂式熨烫机 2000W 大蒸汽 双杆',
          '一件衬衫，四十秒平整',
          'white blue',
          { 标准版: 349 },
        ),
      ],
    },
  ],
};
