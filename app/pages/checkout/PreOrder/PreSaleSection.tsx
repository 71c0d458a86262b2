import { prompt } from 'app/components/dialog/prompt';
import { ListItem } from 'app/components/kit/ListItem';
import { normalizeInput } from 'app/components/kit/normalizeInput';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { TipBar } from 'app/components/screen/TipBar';
import { font } from 'app/components/style/font';
import { formatDate } from 'app/core/format/date';
import { mobileRule } from 'app/core/regexRules';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { getFinalPaymentStart } from 'app/domain/checkout/presaleTexts';

const RULES =
  '开始支付尾款，优惠、运费等均在支付尾款时使用与支付。尾款支付前会下发通知至尾款通知号码，请您知晓。';

/** When the final payment of a presale is due, and the phone number that will get a reminder. */
export function PreSaleSection() {
  const dispatch = useDispatch();
  const preSaleInfo = useAppState(({ preorder }) => preorder.preSaleInfo);
  const mobile = useAppState(({ preorder }) => preorder.preSaleNotifyMobile);
  const saveMobile = (typed: string) => {
    if (typed.trim() === '') return mobile === '' && Toast.info('手机号码不能为空');
    const preSaleNotifyMobile = normalizeInput(typed);
    if (!mobileRule.test(preSaleNotifyMobile)) return Toast.info('请输入正确的手机号码');
    return dispatch({ type: 'preorder/refreshPreSaleMobile', preSaleNotifyMobile });
  };
  const promptForMobile = () =>
    prompt(
      '手机号码',
      '',
      [{ text: '取消' }, { text: '提交', type: 'primary', onPress: saveMobile }],
      mobile,
    );
  return (
    <>
      <TipBar noClose text={`${formatDate(getFinalPaymentStart(preSaleInfo))}${RULES}`} />
      <ListItem
        onClick={promptForMobile}
        extra={
          <>
            <Text style={font.body}>{mobile}</Text>
            <Text style={font.link}>修改</Text>
          </>
        }
      >
        尾款通知号码
      </ListItem>
    </>
  );
}
