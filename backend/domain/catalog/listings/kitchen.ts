/*
 * Holds the seed data for large kitchen appliances as one constant, without logic of its own.
 * `departments.ts` adds it to the list of departments, and `catalog.ts` turns each listing into an
 * item with one variant for each pair of finish and size. Position matters as much as content,
 * because item and variant ids are computed from the category id and the order of entries. Values
 * set for a category, such as its weight and size name, apply to all of its listings.
 */
import { type Department, listing } from './listing';

/**
 * Append new listings at the end of a category, because inserting one shifts the ids after it: the
 * first hood is 161 * 100 + 1 = 16101. Its variants start at 1610101 with graphite and 27立方, since
 * the size found in the name is sorted first, and 2599 yuan becomes 259900 fen. Finishes are
 * separated by single spaces and must be keys of `FINISHES`; the first one gives the main image. A
 * weight of 20 kg or more makes a category heavy, so hoods at 26 can be installed but not
 * delivered to the far west, while stoves at 13 are the reverse.
 */
export const kitchen: Department = {
  id: 16,
  name: '厨房大电',
  categories: [
    {
      id: 161,
      name: '吸油烟机',
      sizeName: '风量',
      features: [
        ['27 立方大风量', '爆炒辣椒，客厅闻不到'],
        ['挥手即开', '手上沾着油，也不用碰'],
        ['蒸汽洗 免拆洗', '一键洗净叶轮'],
      ],
      parameters: { 能效等级: '一级', 风压: '1000 Pa', 噪音: '54 dB(A)', 油脂分离度: '98%' },
      dimensions: [896, 420, 620, 26],
      listings: [
        listing(
          'sideHood',
          'CXW-358-C27',
          '【厨电焕新】曜岑 侧吸式油烟机 27立方 挥手智控 自清洗',
          '不碰头，不跑烟',
          'graphite black',
          { '24立方': 1999, '27立方': 2599 },
        ),
        listing(
          'canopyHood',
          'CXW-268-T9',
          '曜岑 欧式顶吸油烟机 变频静音 开放式厨房',
          '一抹金属光，厨房有了主角',
          'silver black',
          { '26立方': 3299 },
        ),
        listing(
          'sideHood',
          'CXW-219-S5',
          '小曜 小厨房侧吸油烟机 600宽 免打孔',
          '四平米厨房也配得上',
          'white black',
          { '20立方': 1299 },
        ),
        listing(
          'canopyHood',
          'CXW-330-Z8',
          '岑境 智能变频顶吸烟机 烟灶联动 语音',
          '点火自动开，关火延时停',
          'graphite',
          { '28立方': 5999 },
        ),
      ],
    },
    {
      id: 162,
      name: '燃气灶',
      sizeName: '气源',
      features: [
        ['5.2kW 聚能大火', '锅气够足，青菜还是绿的'],
        ['防干烧', '忘了关火，它记得'],
      ],
      parameters: { 能效等级: '一级', 热负荷: '5.2 kW', 面板: '钢化玻璃' },
      dimensions: [750, 430, 150, 13],
      listings: [
        listing(
          'stove',
          'JZT-Q2BE9',
          '曜岑 嵌入式燃气灶 5.2kW猛火 防干烧 定时',
          '爆炒的火力，炖汤的耐心',
          'black graphite',
          { 天然气: 1299, 液化气: 1299 },
        ),
        listing(
          'inductionCooker',
          'C22-X8',
          '小曜 大功率电磁炉 2200W 火锅爆炒 送汤锅',
          '冬天的第一顿火锅',
          'black',
          { 标准款: 299 },
        ),
        listing('stove', 'JZT-D3B', '小曜 台嵌两用燃气灶 家用双灶', '换灶不用改台面', 'black', {
          天然气: 599,
          液化气: 599,
        }),
      ],
    },
    {
      id: 163,
      name: '洗碗机',
      sizeName: '套数',
      features: [
        ['80℃ 高温除菌', '奶瓶餐具一起洗'],
        ['自动开门烘干', '洗完就散汽，碗碗干爽'],
      ],
      parameters: { 水效等级: '一级', 耗水: '11 升', 噪音: '43 dB(A)' },
      dimensions: [598, 600, 815, 46],
      listings: [
        listing(
          'dishwasher',
          'EYBW15-S9',
          '曜岑 15套嵌入式洗碗机 双面洗 热风烘干 消毒存储',
          '炒锅也放得进',
          'graphite white',
          { '13套': 3999, '15套': 4999 },
        ),
        listing(
          'sinkWasher',
          'SCW8-T6',
          '岑境 集成水槽洗碗机 果蔬净化 8套',
          '一个水槽的位置，多一台洗碗机',
          'silver',
          { '8套': 6999 },
        ),
        listing('dishwasher', 'EB10-U2', '小曜 10套台嵌两用洗碗机 免安装', '租房也能不洗碗', 'white', {
          '10套': 2299,
        }),
      ],
    },
    {
      id: 164,
      name: '嵌入式厨电',
      sizeName: '容量',
      features: [
        ['蒸烤炸炖 一台搞定', '四十道菜谱，按一下就好'],
        ['上下独立控温', '披萨底脆面软'],
      ],
      parameters: { 能效等级: '一级', 控温范围: '30-230℃', 内腔: '搪瓷' },
      dimensions: [595, 540, 455, 34],
      listings: [
        listing(
          'steamOven',
          'OBT600-8S',
          '曜岑 55升嵌入式蒸烤一体机 空气炸 大水箱',
          '周末的烘焙，工作日的蒸鱼',
          'black silver',
          { '55升': 4599, '72升': 5999 },
        ),
        listing(
          'steriliser',
          'ZTD110-L9',
          '曜岑 嵌入式消毒柜 二星级 紫外线高温',
          '碗筷摸着是烫的，才放心',
          'black white',
          { '110升': 1899 },
        ),
        listing(
          'microwave',
          'MZ-2580EG',
          '曜岑 25升变频微波炉 光波烧烤 平板内胆',
          '热一杯奶，只要四十秒',
          'white black',
          { '20升': 399, '25升': 599 },
        ),
        listing('steamOven', 'ST-28C', '小曜 28升台式蒸烤箱 空气炸 蒸鱼', '一台顶三台', 'white green', {
          '28升': 1299,
        }),
      ],
    },
  ],
};
