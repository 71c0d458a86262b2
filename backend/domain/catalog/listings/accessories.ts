import { type Department, listing } from './listing';

/** Gifts, services, items for points and campaign items. Searches don't find them. */
export const accessories: Department = {
  id: 90,
  name: '专享',
  categories: [
    {
      id: 901,
      name: '赠品',
      sizeName: '规格',
      features: [['随单附赠', '与主商品一同送达']],
      parameters: { 说明: '赠品不单独销售' },
      dimensions: [0, 0, 0, 1],
      listings: [
        listing('pan', 'GIFT-PAN', '曜岑 麦饭石平底锅', '随冰箱附赠', 'graphite', { '26厘米': 129 }),
        listing('cup', 'GIFT-CUP', '曜岑 智能温显保温杯', '随单附赠', 'champagne green', { '450毫升': 89 }),
        listing('towels', 'GIFT-TOWEL', '曜岑 长绒棉毛巾四条装', '随洗衣机附赠', 'blue', { 四条装: 79 }),
        listing('umbrella', 'GIFT-RAIN', '曜岑 全自动晴雨伞', '随单附赠', 'black', { 标准款: 59 }),
      ],
    },
    {
      id: 902,
      name: '增值服务',
      sizeName: '服务期',
      features: [['官方延保', '厂家工程师上门，配件原装']],
      parameters: { 服务方式: '上门', 生效: '整机保修期满次日' },
      dimensions: [0, 0, 0, 0],
      listings: [
        listing('warranty', 'VAS-EXT', '曜岑 官方延保服务', '保修期外，仍旧免费修', 'green', {
          一年期: 99,
          三年期: 249,
        }),
        listing('garmentSteamer', 'VAS-CLEAN', '曜岑 上门深度清洗服务', '拆机高温蒸汽清洗', 'white', {
          单次: 149,
        }),
      ],
    },
    {
      id: 903,
      name: '积分兑换',
      sizeName: '规格',
      features: [['积分好礼', '兑换成功后包邮到家']],
      parameters: { 说明: '积分兑换商品不退换' },
      dimensions: [0, 0, 0, 1],
      listings: [
        listing('cup', 'PT-CUP', '温显保温杯 会员专享', '积分兑好礼', 'green champagne', { '450毫升': 1200 }),
        listing('towels', 'PT-TOWEL', '长绒棉毛巾礼盒', '积分兑好礼', 'rose', { 四条装: 800 }),
        listing('kettle', 'PT-KETTLE', '复古电热水壶 会员专享', '积分兑好礼', 'white green', {
          '1.7升': 3600,
        }),
        listing('rechargeCard', 'PT-CARD', '视频会员月卡 电子兑换码', '兑换后即时发码', 'green', {
          月卡: 500,
        }),
        listing('hairDryer', 'PT-DRYER', '高速电吹风 会员专享', '积分兑好礼', 'white', { 标准版: 98000 }),
      ],
    },
    {
      id: 904,
      name: '认筹专享',
      sizeName: '方案',
      features: [['一元认筹', '认筹抵扣，限时专享']],
      parameters: { 说明: '认筹期结束后恢复原价' },
      dimensions: [833, 655, 1905, 108],
      listings: [
        listing(
          'frenchDoor',
          'RC-FRIDGE',
          '【认筹】岑境 法式冰箱认筹金 抵扣500元',
          '付 100 抵 500',
          'champagne',
          { 认筹金: 100 },
        ),
        listing(
          'drumWasher',
          'RC-WASHER',
          '【认筹】曜岑 滚筒洗衣机认筹金 抵扣300元',
          '付 50 抵 300',
          'white',
          { 认筹金: 50 },
        ),
        listing('television', 'RC-TV', '【认筹】曜岑 75英寸电视认筹金', '付 100 抵 600', 'black', {
          认筹金: 100,
        }),
      ],
    },
    {
      id: 905,
      name: '电子卡券',
      sizeName: '面值',
      features: [['付款即发码', '在订单里提取卡密']],
      parameters: { 说明: '卡密类商品发货后不退换' },
      dimensions: [0, 0, 0, 0],
      listings: [
        listing('rechargeCard', 'KM-VIDEO', '影音会员卡 电子卡密', '付款后在订单里提取', 'green', {
          月卡: 25,
          年卡: 228,
        }),
      ],
    },
    {
      id: 906,
      name: '套购赠品',
      sizeName: '规格',
      features: [['套购好礼', '凭兑换资格领取，包邮到家']],
      parameters: { 说明: '一份兑换资格可兑换一件赠品' },
      dimensions: [0, 0, 0, 3],
      listings: [
        listing('kettle', 'EX-KETTLE', '复古电热水壶 套购礼', '凭兑换资格领取', 'white green', {
          '1.7升': 199,
        }),
        listing('hairDryer', 'EX-DRYER', '高速负离子电吹风 套购礼', '凭兑换资格领取', 'white', {
          标准版: 399,
        }),
        listing('airFryer', 'EX-FRYER', '可视空气炸锅 套购礼', '凭兑换资格领取', 'white', { '5升': 499 }),
        listing('riceCooker', 'EX-RICE', '电饭煲 套购礼', '凭兑换资格领取', 'white', { '4升': 699 }),
        listing('robotCleaner', 'EX-ROBOT', '扫拖机器人 套购礼', '凭兑换资格领取', 'white', { 标准版: 1999 }),
      ],
    },
  ],
};
