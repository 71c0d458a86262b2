import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { ScrollView, View } from 'react-native';

interface Query {
  orderId: string;
  captcha: string;
}

const WRONG_CAPTCHA = '验证码错误';

/** Looks up the invoices of any order by its number. No login is needed. */
export default function InvoiceQuery({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const form = useForm<Query>();
  const searchInvoices = async (query: Query) => {
    const queryRst = await dispatch({ type: 'invoice/queryInvoice', payload: query });
    void dispatch({ type: 'user/getCaptcha' });
    if (queryRst.errMsg === WRONG_CAPTCHA) return Toast.info(WRONG_CAPTCHA);
    return navigation.navigate('InvoiceQueryRst', { orderId: query.orderId, queryRst });
  };
  return (
    <Screen headerTitle="发票查询">
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.form}>
          <LabeledFieldInput
            form={form}
            id="orderId"
            rules={[required('请输入订单号')]}
            placeholder="请输入订单号"
          >
            订单号
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="captcha"
            rules={[required('请输入图形验证码')]}
            placeholder="请输入图形验证码"
            extra={<CaptchaImageContainer style={styles.captcha} />}
          >
            图形验证码
          </LabeledFieldInput>
        </View>
        <Text numberOfLines={0} style={styles.hint}>
          *输入订单号可以查看您的发票信息，支持查看曜岑全网发票
        </Text>
        <Button type="primary" style={styles.button} onClick={() => form.submit(searchInvoices)}>
          查询发票
        </Button>
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  form: { backgroundColor: colors.white },
  captcha: { marginLeft: space.sm, marginRight: 0 },
  hint: { ...font.note, margin: space.md },
  button: { marginVertical: space.xl, marginHorizontal: space.md },
});
