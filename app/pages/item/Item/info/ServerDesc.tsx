import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { SheetFrame } from 'app/components/sheet/SheetFrame';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/windowSize';
import { settings } from 'app/core/settings';
import type { AttributeGroup } from 'app/domain/item';
import { View } from 'react-native';

const SEVEN_DAY_RETURNS =
  '七天无理由退货：为保障您的消费权益，曜岑商城将严格按国家工商行政管理总局颁布的《网络购买商品七日无理由退货暂行办法》依法履行七日无理由退货义务。具体规则详见帮助中心“7天无理由退货保障”。';

const guarantees: { title: string; icon: IconfontType; text: string }[] = [
  {
    title: '30天保价',
    icon: 'ic-30days',
    text: '30天保价：由于网络购物的商品价格会随市场价格的波动而波动，每天都会有涨价、降价和促销优惠等变化。鉴于以上特点，商城向买家提供价格保护政策，即：买家成功提交订单后30日内（提交订单当天为第一天），如订单内商品降价，买家可通过商城在线客服申请价格保护。具体规则详见帮助中心“价格保护30天”。',
  },
  { title: '七天无理由', icon: 'ic-7days', text: SEVEN_DAY_RETURNS },
  { title: '7天无理由', icon: 'ic-7days', text: SEVEN_DAY_RETURNS },
  { title: '七天无理由退货', icon: 'ic-7days', text: SEVEN_DAY_RETURNS },
  {
    title: '全场包邮',
    icon: 'ic-postage',
    text: '全场包邮：曜岑商城所售商品全国免费包邮。部分偏远地区除外，如新疆、西藏等偏远、物流不发达地区除外。详情可在帮助中心“物流配送”中查询。',
  },
  {
    title: '电子发票',
    icon: 'ic-invoice',
    text: '电子发票：电子发票是由电子发票服务平台生成的数字证明信息，是经过税务系统认证的，与传统纸质发票具有同等法律效应，可做为用户报销，维权，保修的有效凭证；同时还具有易保存、易查找的优点。电子发票相关说明详见帮助中心“支付/发票”中查询。',
  },
  {
    title: '全国联保',
    icon: 'ic-genius',
    text: `全国联保：曜岑商城的所有商品都支持全国联保服务。如您想查询曜岑的售后网点、产品三包政策与相关收费标准，可通过“曜岑在线”微信公众号进行查询或拨打曜岑售后热线${settings.serviceHotline}进行咨询。`,
  },
];

interface ServerDescProps {
  groupedOtherAttributes: AttributeGroup[];
}

/** Bottom sheet content that explains the service guarantees of the item. */
export function ServerDesc({ groupedOtherAttributes }: ServerDescProps) {
  const enabledGuarantees = groupedOtherAttributes
    .find(({ group }) => group === 'QUORVEL_SERVICE')
    ?.otherAttributes.filter(({ attrVal }) => attrVal === '是')
    .map(({ attrKey }) => attrKey);
  return (
    <SheetFrame title="商城服务保障" style={{ height: getWindowHeight() * 0.6 }}>
      <ScrollView contentContainerStyle={styles.list}>
        {guarantees
          .filter(({ title }) => enabledGuarantees?.includes(title))
          .map(({ title, icon, text }) => (
            <View key={title} style={styles.guarantee}>
              <View style={styles.heading}>
                <Iconfont type={icon} size={18} color={colors.accent} />
                <Text style={font.heading}>{title}</Text>
              </View>
              <Text numberOfLines={0} style={font.note}>
                {text}
              </Text>
            </View>
          ))}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = createStyles({
  list: { padding: space.lg, gap: space.lg },
  guarantee: { gap: space.xs },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
