/*
 * Holds the legal texts of the shop and builds their HTML from plain lists of sections. The seller
 * agreement and the numbered agreements go through the same builder, so their headings and spacing
 * match. The seller agreement takes only the HTML from the result and adds its own name, ID,
 * summary and a start that moves with `now`, while the others keep the fixed date set by the
 * builder.
 */
import { DAY } from '../seededRandom';

/** The agreement that owners of partner shops have to accept before they can sell. */
export const createSellerAgreement = (now: number) => ({
  id: 12,
  agreementName: '曜岑线上专卖店商家入驻协议（2026 版）',
  effectiveAt: now - 30 * DAY,
  abstractText: '明确了佣金的结算周期，补充了收款账户实名认证的要求。',
  contentText: createAgreement(
    '',
    [
      '入驻条件',
      '商家应当是依法登记的企业或个体工商户，并如实提交营业执照、法人身份证件和收款账户信息。',
      '提交的信息发生变化的，商家应当在 5 个工作日内更新。',
    ],
    [
      '经营规范',
      '商家应当按照曜岑商城公布的价格区间销售商品，不得销售未经授权的商品。',
      '消费者提出的售后申请，商家应当在 48 小时内处理。',
    ],
    [
      '结算',
      '消费者确认收货且售后期满后，货款和佣金于次月结算至商家认证的收款账户。',
      '结算规则详见 <a href="https://www.yaocen.example/settlement">曜岑结算规则</a>。',
    ],
    ['授权期限', '店铺授权自通过审核之日起一年内有效，到期前 30 天内可以申请续签。'],
    ['违约责任', '商家违反本协议的，曜岑有权暂停结算或终止授权。'],
  ).contentText,
});

export interface StoredAgreement {
  agreementName: string;
  contentText: string;
  take_effect_date: number;
}

/**
 * `Date.UTC` counts months from 0, so 5 means June.
 */
const EFFECTIVE_DATE = Date.UTC(2025, 5, 1);

/**
 * The first string of a section is its title and the others become paragraphs. Numbers come from
 * the position, so inserting a section renumbers those after it: `账号安全`, second in its agreement,
 * becomes “2. 账号安全”. The text is inserted without escaping, because some paragraphs contain links,
 * so a literal `<` or `&` has to be written as an entity. `createSellerAgreement` above can use
 * this constant only because it runs after the module has loaded.
 */
const createAgreement = (
  agreementName: string,
  ...sections: [title: string, ...paragraphs: string[]][]
): StoredAgreement => ({
  agreementName,
  take_effect_date: EFFECTIVE_DATE,
  contentText: sections
    .map(
      ([title, ...paragraphs], index) =>
        `<p><strong>${index + 1}. ${title}</strong></p>${paragraphs.map((text) => `<p><span>${text}</span></p>`).join('')}`,
    )
    .join('<p><br></p>'),
});

/** The legal texts by type: 3 privacy, 4 registration, 5 legal notice, 6 user agreement. */
export const createAgreements = (): Record<number, StoredAgreement> => ({
  3: createAgreement(
    '曜岑商城隐私政策',
    [
      '我们收集的信息',
      '为了完成注册、下单和配送，我们会收集您的手机号、收货地址和订单信息。',
      '位置信息只用于显示您所在地区的价格和库存，您可以随时在系统设置中关闭。',
    ],
    [
      '信息的使用',
      '您的信息只用于向您提供商品和服务，不会出售给任何第三方。',
      '送装服务人员会获得上门所需的联系方式，服务完成后不再保留。',
    ],
    ['信息的保存', '我们在中华人民共和国境内保存您的信息，保存期限以实现上述目的所必需的时间为限。'],
    [
      '您的权利',
      '您可以在“我的－设置”中查询、更正您的信息，也可以致电 <a href="tel:4006999999">400-699-9999</a> 申请删除。',
    ],
  ),
  4: createAgreement(
    '曜岑商城注册协议',
    ['账号注册', '您应当使用本人的手机号注册，并对账号下的一切活动负责。', '一个手机号只能注册一个账号。'],
    ['账号安全', '请妥善保管密码和短信验证码，曜岑商城的工作人员不会向您索要。'],
    ['账号注销', '您可以申请注销账号。注销前请确认没有未完成的订单和售后。'],
  ),
  5: createAgreement(
    '曜岑商城法律声明',
    ['权利归属', '曜岑商城的商标、图片、文字和程序归曜岑及相关权利人所有，未经许可不得使用。'],
    ['责任限制', '因不可抗力造成的服务中断，曜岑商城不承担责任，但会尽力减少由此给您造成的损失。'],
    ['争议解决', '因使用本商城产生的争议，双方应友好协商；协商不成的，由曜岑所在地人民法院管辖。'],
  ),
  6: createAgreement(
    '曜岑商城用户协议',
    [
      '服务内容',
      '曜岑商城向您提供家电产品的浏览、购买、送装和售后服务。',
      '商品的价格和库存以下单时页面显示为准。',
    ],
    [
      '下单与付款',
      '订单提交后请在页面提示的时间内完成付款，逾期订单将自动取消。',
      '限购商品超出限购数量的订单，商城有权取消并退款。',
    ],
    [
      '配送与安装',
      '大件商品由专业人员送货上门并安装，具体时间以预约为准。',
      '签收前请当面检查外观，如有破损可以拒收。',
    ],
    [
      '退换货',
      '自签收之日起七日内，商品完好的可以无理由退货；定制商品除外。',
      '性能故障自签收之日起十五日内可以换货。',
    ],
    ['协议的变更', '协议变更后，商城会在您下次使用时再次征求您的同意。'],
  ),
});
