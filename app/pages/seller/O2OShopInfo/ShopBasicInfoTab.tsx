import { confirmChange } from 'app/components/dialog/confirmChange';
import { FullButton } from 'app/components/kit/FullButton';
import { ListItem } from 'app/components/kit/ListItem';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { ShopBanner } from 'app/components/shop/ShopBanner';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getScale } from 'app/components/style/windowSize';
import { addYear } from 'app/core/format/addYear';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { O2OShop } from 'app/domain/shop';
import { View } from 'react-native';

/** The height on a 375 px wide screen; multiply it by `getScale()`. */
const SIGN_HEIGHT = 128;
const DAY_TEXT = 'Y年M月D日';

interface ShopBasicInfoTabProps {
  shop: O2OShop;
  reload: () => unknown;
}

/** The shop's public data, and how long it is authorized to sell. */
export function ShopBasicInfoTab({ shop, reload }: ShopBasicInfoTabProps) {
  const { id, name, seller, username, address, authStatus, authShow, authAt } = shop;
  const { navigate } = useNavigation();
  const dispatch = useDispatch();
  const confirmRenewal = () =>
    void confirmChange({
      content: `店铺授权有效期延期至\n${formatDate(addYear(Date.now()), DAY_TEXT)}`,
      submit: () => dispatch({ type: 'seller/submitContract', payload: { shopId: id } }),
      successMessage: '修改成功',
      reload: (isRenewed) => (isRenewed ? navigate('Me') : reload()),
    });
  return (
    <View style={styles.tab}>
      <ScrollView style={styles.tab}>
        <ShopBanner shop={shop} height={SIGN_HEIGHT * getScale()} />
        <ListItem extra={seller}>商家姓名</ListItem>
        <ListItem extra={<LongText>{name}</LongText>}>商家名称</ListItem>
        <ListItem extra="更改样式" arrow onClick={() => navigate('O2OShopLogo', { shopId: id })}>
          店铺店招
        </ListItem>
        <ListItem extra={<LongText>{name}</LongText>}>店铺名称</ListItem>
        <ListItem extra={username}>店铺电话</ListItem>
        <ListItem extra={<LongText>{address}</LongText>}>店铺地址</ListItem>
        <Text style={styles.title}>店铺授权信息</Text>
        <ListItem
          extra={
            <>
              <Text style={font.aside}>{authStatus ? '有效' : '无效'}</Text>
              {authShow && <Text style={styles.due}>请在30天内续签</Text>}
            </>
          }
        >
          授权状态
        </ListItem>
        <ListItem
          extra={
            authAt && (
              <LongText>{`${formatDate(authAt, DAY_TEXT)} - ${formatDate(addYear(authAt), DAY_TEXT)}`}</LongText>
            )
          }
        >
          授权时间
        </ListItem>
        <ListItem
          extra={<Text style={font.link}>《曜岑线上店入驻协议》</Text>}
          onClick={() => navigate('SellerProtocol', { showBottomBtn: false })}
        >
          查看
        </ListItem>
      </ScrollView>
      <FullButton text="申请续签" isDisabled={!authShow} onPress={authShow ? confirmRenewal : undefined} />
    </View>
  );
}

const LongText = ({ children }: { children: string }) => (
  <Text allowFontScaling numberOfLines={2} style={styles.long}>
    {children}
  </Text>
);

const styles = createStyles({
  tab: { flex: 1 },
  title: { ...font.aside, paddingHorizontal: space.md, paddingTop: space.lg, paddingBottom: space.sm },
  long: { ...font.aside, flexShrink: 1, textAlign: 'right' },
  due: { ...font.body, color: colors.red },
});
