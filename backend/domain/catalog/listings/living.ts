import { type Department, listing } from './listing';

export const living: Department = {
  id: 13,
  name: '电视影音',
  categories: [
    {
      id: 131,
      name: '电视',
      sizeName: '尺寸',
      features: [
        ['千级分区控光', '暗处更深，亮处更透'],
        ['144Hz 高刷', '球赛和游戏都不拖影'],
        ['开机无广告', '一按就看，爸妈也会用'],
      ],
      parameters: { 分辨率: '4K 超高清', 刷新率: '144 Hz', 运行内存: '4 GB', 能效等级: '一级' },
      dimensions: [1445, 78, 832, 21],
      listings: [
        listing(
          'television',
          'LU65-D8',
          '【以旧换新】曜岑 65英寸4K电视 144Hz高刷 千级分区',
          '客厅的影院，今晚就开场',
          'black',
          { '55英寸': 2699, '65英寸': 3499, '75英寸': 4999 },
        ),
        listing(
          'television',
          'LU85-X9',
          '岑境 85英寸量子点电视 2000尼特 2.1声道',
          '一整面墙的风景',
          'graphite',
          { '85英寸': 12999 },
        ),
        listing(
          'television',
          'LE43-A5',
          '小曜 43英寸全面屏电视 卧室投屏 护眼',
          '卧室追剧刚刚好',
          'black white',
          { '32英寸': 799, '43英寸': 1299 },
        ),
        listing('television', 'LU75-A7', '曜岑 75英寸巨幕电视 远场语音 防蓝光', '动动嘴就换台', 'black', {
          '75英寸': 3999,
        }),
        listing('television', 'LU55-G6', '小曜 55英寸游戏电视 240Hz 低延迟', '手柄一按，画面就到', 'black', {
          '55英寸': 2999,
        }),
        listing(
          'television',
          'LS98-MAX',
          '岑境 98英寸巨幕 miniLED 影院级音响 含上门安装',
          '把影院搬回家',
          'black',
          { '98英寸': 19999 },
        ),
        listing('television', 'LE32-B2', '曜岑 32英寸高清电视 老人模式 大字体', '打开就是戏曲频道', 'black', {
          '32英寸': 699,
        }),
      ],
    },
    {
      id: 132,
      name: '投影',
      sizeName: '配置',
      features: [['自动对焦 自动避障', '放哪都正，开机就清楚']],
      parameters: { 分辨率: '1080P', 亮度: '1600 CVIA 流明' },
      dimensions: [210, 200, 220, 4],
      listings: [
        listing(
          'projector',
          'PJ-1600',
          '小曜 智能投影仪 1080P 卧室天花板影院',
          '躺着看的大银幕',
          'silver green',
          { 标准版: 2399, 云台版: 2899 },
        ),
      ],
    },
  ],
};

export const cleaning: Department = {
  id: 14,
  name: '清洁电器',
  categories: [
    {
      id: 141,
      name: '扫地机器人',
      sizeName: '配置',
      features: [
        ['基站自清洁', '洗拖布、烘干、集尘，都不用动手'],
        ['激光导航', '记得住家里的每一个角落'],
      ],
      parameters: { 吸力: '8000 Pa', 导航: '激光', 尘袋: '60 天' },
      dimensions: [350, 350, 97, 4],
      listings: [
        listing(
          'robotCleaner',
          'YR-T12',
          '曜岑 扫拖一体机器人 自清洁基站 热风烘干',
          '出门前按一下，回家就干净',
          'white graphite',
          { 标准版: 2799, 上下水版: 3599 },
        ),
        listing('robotCleaner', 'YR-S6', '小曜 扫地机器人 自动集尘 宠物毛发', '猫毛再见', 'white', {
          标准版: 1599,
        }),
        listing(
          'robotCleaner',
          'YR-X20',
          '岑境 旗舰扫拖机器人 机械臂边角清洁 越障',
          '墙角的灰，它也伸得进去',
          'champagne graphite',
          { 旗舰版: 4999 },
        ),
      ],
    },
    {
      id: 142,
      name: '洗地吸尘',
      sizeName: '配置',
      features: [['吸拖洗 一遍净', '滚刷边走边洗，地干不留水痕']],
      parameters: { 续航: '45 分钟', 噪音: '72 dB(A)' },
      dimensions: [260, 230, 1100, 4],
      listings: [
        listing(
          'floorWasher',
          'YW-F9',
          '曜岑 无线洗地机 双向助力 高温烘干自清洁',
          '推着走，像散步',
          'white blue',
          { 标准版: 1999, 热烘版: 2599 },
        ),
        listing(
          'stickVacuum',
          'YV-A7',
          '曜岑 无线吸尘器 185AW 大吸力 除螨',
          '床铺车里沙发缝，都够得着',
          'green red',
          { 标准版: 1199 },
        ),
        listing(
          'stickVacuum',
          'YV-L3',
          '小曜 轻量吸尘器 1.3公斤 租房神器',
          '轻到可以单手举起来',
          'rose white',
          { 标准版: 499 },
        ),
      ],
    },
    {
      id: 143,
      name: '智能门锁',
      sizeName: '开锁方式',
      features: [['静脉识别 老人小孩都灵', '指纹浅也不怕']],
      parameters: { 锁芯: 'C 级', 供电: '锂电池，约 10 个月' },
      dimensions: [78, 68, 420, 4],
      listings: [
        listing(
          'doorLock',
          'HFA-19V',
          '曜岑 智能门锁 猫眼大屏 指静脉 远程可视',
          '谁在门口，一看就知道',
          'black champagne',
          { 指纹: 1099, 指静脉: 1799 },
        ),
      ],
    },
  ],
};
