import { alert } from 'app/components/dialog/alert';
import type { FormState } from 'app/components/form/FormState';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/kit/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { waitsForPictures } from 'app/components/upload/upload';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useDispatch, useLoading } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { AccountStatus, AuditStatus, type MerchantUpdateReply, PayeeType, TAKEN } from 'app/records/merchant';
import { useState } from 'react';
import type { MerchantDataProps } from './MerchantData';
import { merchantUpdate } from './merchantUpdate';
import type { InvoiceKind, MerchantValues } from './merchantValues';
import { NAMES_DIFFER } from './rows';
import { useOpenProof } from './useOpenProof';

interface HandIn extends Omit<MerchantDataProps, 'onCancel'> {
  form: FormState<MerchantValues>;
  payee: PayeeType;
  invoiceKind: InvoiceKind;
}

const isAccepted = ({ code, status }: MerchantUpdateReply) =>
  code === TAKEN && status === AccountStatus.toProve;

/** Hands the form in after a last question; `current` is what the mall held when it was last asked. */
export function useSubmitMerchantData({
  shopId,
  detail,
  variant,
  form,
  payee,
  invoiceKind,
  onHandedIn,
  onOpened,
}: HandIn) {
  const dispatch = useDispatch();
  const isOpen = useIsMounted();
  const openProof = useOpenProof();
  const [current, setCurrent] = useState(detail);
  const isSending = useLoading('shop/updateO2OShopRelativeInfo');

  const tellOutcome = (reply: MerchantUpdateReply) => {
    if (!isAccepted(reply))
      return void alert('审核失败', reply.message ?? NETWORK_TEXT, [{ text: '确定', type: 'primary' }]);
    if (onOpened) return onOpened();
    if (payee === PayeeType.person) return openProof(payee);
    return void alert(
      '提交成功',
      <Text numberOfLines={0} style={styles.notice}>
        支付平台将在<Text style={styles.mark}>3个工作日内</Text>向您的账号汇入
        <Text style={styles.mark}>一笔1元以下</Text>的确认金，请及时确认金额。
      </Text>,
      [{ text: '确定', type: 'primary', onPress: () => openProof(payee) }],
      false,
    );
  };

  const lookAgain = async () => setCurrent(await dispatch({ type: 'shop/getO2OShopDetailInfo', shopId }));

  // A review takes days. When the merchant returns to the app, it may be over.
  useOnRefocus(() => {
    if (Number(current.status) === AuditStatus.underReview) void lookAgain().catch(() => {});
  });

  const send = async (values: MerchantValues, isOpenAccount: 0 | 1) => {
    const invoiceType = variant.sendsInvoiceKindAsText ? String(invoiceKind) : invoiceKind;
    const updateInfo = merchantUpdate(shopId, values, { payee, invoiceType, isOpenAccount });
    const update = dispatch({ type: 'shop/updateO2OShopRelativeInfo', payload: { updateInfo } });
    const reply = await update.catch((failure) => {
      // The review may have gone on elsewhere.
      void lookAgain().catch(() => {});
      throw failure;
    });
    if (!isOpen()) return undefined;
    if (!reply) return Toast.info(NETWORK_TEXT);
    if (!isOpenAccount) return onHandedIn();
    await tellOutcome(reply);
    // What may be done next has changed; what was typed stays.
    return lookAgain();
  };

  const submit = (isOpenAccount: 0 | 1) => {
    if (isSending || Number(current.status) === AuditStatus.underReview || waitsForPictures())
      return undefined;
    return form.submit((typed) => {
      if (payee === PayeeType.person && typed.payAccountName !== typed.legalPersonName)
        return Toast.info(NAMES_DIFFER);
      // The mall keeps it, also where the form doesn't show it.
      const basicAccountOpeningCertificate = form.getFieldValue('basicAccountOpeningCertificate') ?? '';
      const values = { ...typed, basicAccountOpeningCertificate };
      return void alert('确认店铺收款信息无误！', '如信息有误导致的经济损失将由您自行承担！', [
        { text: '取消' },
        { text: '确定', type: 'primary', onPress: () => send(values, isOpenAccount) },
      ]);
    });
  };
  return { current, isSending, submit };
}

const styles = createStyles({
  notice: { ...font.aside, lineHeight: 22, textAlign: 'center' },
  mark: { color: colors.red },
});
