import { alert } from 'app/components/dialog/alertDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import type { FormState } from 'app/components/form/FormState';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { warnIfUploading } from 'app/components/upload/upload';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useDispatch, useLoading } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import {
  AccountStatus,
  AuditStatus,
  type MerchantUpdateResult,
  PayeeType,
  UPDATE_ACCEPTED_CODE,
} from 'app/domain/merchant';
import { useState } from 'react';
import { NAME_MISMATCH_TEXT } from './formRows';
import type { MerchantDataProps } from './MerchantData';
import type { InvoiceKind, MerchantValues } from './merchantValues';
import { toMerchantUpdate } from './toMerchantUpdate';
import { useOpenAccountVerification } from './useOpenAccountVerification';

interface SubmitMerchantDataOptions extends Omit<MerchantDataProps, 'onCancel'> {
  form: FormState<MerchantValues>;
  payee: PayeeType;
  invoiceKind: InvoiceKind;
}

const isAccepted = ({ code, status }: MerchantUpdateResult) =>
  code === UPDATE_ACCEPTED_CODE && status === AccountStatus.unconfirmed;

/** Submits the form after a confirmation. `current` is the latest data from the server. */
export function useSubmitMerchantData({
  shopId,
  detail,
  variant,
  form,
  payee,
  invoiceKind,
  onSubmitted,
  onAccountOpened,
}: SubmitMerchantDataOptions) {
  const dispatch = useDispatch();
  const isMounted = useIsMounted();
  const openVerification = useOpenAccountVerification();
  const openWhenFocused = useOpenWhenFocused();
  const [current, setCurrent] = useState(detail);
  const isSending = useLoading('shop/updateO2OShopRelativeInfo');

  const showOutcome = (reply: MerchantUpdateResult) => {
    if (!isAccepted(reply)) {
      const reason = reply.message ?? NETWORK_ERROR_MESSAGE;
      return openWhenFocused(reason, () => alert('审核失败', reason, [{ text: '确定', type: 'primary' }]));
    }
    if (onAccountOpened) return onAccountOpened();
    if (payee === PayeeType.person) return openVerification(payee);
    return openWhenFocused('提交成功', () =>
      alert(
        '提交成功',
        <Text numberOfLines={0} style={styles.notice}>
          支付平台将在<Text style={styles.mark}>3个工作日内</Text>向您的账号汇入
          <Text style={styles.mark}>一笔1元以下</Text>的确认金，请及时确认金额。
        </Text>,
        [{ text: '确定', type: 'primary', onPress: () => openVerification(payee) }],
        false,
      ),
    );
  };

  const refetchDetail = async () => setCurrent(await dispatch({ type: 'shop/getO2OShopDetailInfo', shopId }));

  // A review takes days. When the merchant returns to the app, it may be over.
  useOnRefocus(() => {
    if (Number(current.status) === AuditStatus.underReview) void refetchDetail().catch(() => {});
  });

  const send = async (values: MerchantValues, isOpenAccount: 0 | 1) => {
    const invoiceType = variant.sendsInvoiceKindAsText ? String(invoiceKind) : invoiceKind;
    const updateInfo = toMerchantUpdate(shopId, values, { payee, invoiceType, isOpenAccount });
    const update = dispatch({ type: 'shop/updateO2OShopRelativeInfo', payload: { updateInfo } });
    const reply = await update.catch((error) => {
      // The request may have failed because the status of the review has changed.
      void refetchDetail().catch(() => {});
      throw error;
    });
    if (!isMounted()) return undefined;
    if (!reply) return Toast.info(NETWORK_ERROR_MESSAGE);
    if (!isOpenAccount) return onSubmitted();
    await showOutcome(reply);
    // Reload the status, which decides what the user can do next. The form keeps its input.
    return refetchDetail();
  };

  const submit = (isOpenAccount: 0 | 1) => {
    if (isSending || Number(current.status) === AuditStatus.underReview || warnIfUploading())
      return undefined;
    return form.submit((typed) => {
      if (payee === PayeeType.person && typed.payAccountName !== typed.legalPersonName)
        return Toast.info(NAME_MISMATCH_TEXT);
      // `typed` contains only the visible fields. The certificate may be hidden, but the server should keep it.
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
