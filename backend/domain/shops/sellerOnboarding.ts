/*
 * Keeps the records with which partner shops become sellers and moves them through two stages.
 * `updateSellerAccount` saves the data and puts them under review, `reviewSellerAccount` approves
 * or rejects them, and another update with `isOpenAccount` then applies for the payment account,
 * which starts a bank verification. The accounts live in the state under the shop's ID and are
 * changed in place, and `getOnboardingFlags` derives the owner's progress from the same record.
 */
import { AccountStatus, AuditStatus, type MerchantUpdate, type O2OCustomerDetail } from 'app/domain/merchant';
import { HttpError } from '../../httpError';
import { getCertificateImageUrl, getInvoiceImageUrl } from '../../images/imageUrls';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { startBankVerification } from '../wallet/bankVerification';
import { toBankAccount } from '../wallet/wallets';

/** The data that the owner of a partner shop has submitted to become a seller. */
export interface SellerAccount {
  hasAcceptedAgreement: boolean;
  detail: O2OCustomerDetail;
  /** If set, the payment platform rejects the next application for an account with this reason. */
  nextAccountRejection?: string;
}

/**
 * Shared by the bank data, the invoice data and the certificate images, so that they agree with
 * each other.
 */
const NAME = '青岛海峰家电有限公司';
const TAX_CODE = '91370202MA3C5H8P2X';
const ACCOUNT = '3803021009000012345';

/**
 * Builds new objects on each call, which matters because updates change `detail` in place. Shop 57
 * has finished both stages, while shop 58 is at the very beginning.
 */
export const createSellerAccounts = (): Record<number, SellerAccount> => ({
  57: {
    hasAcceptedAgreement: true,
    detail: {
      type: 1,
      status: AuditStatus.approved,
      cpcnStatus: AccountStatus.ready,
      payInfoMap: {
        payAccountName: NAME,
        payBankAccount: ACCOUNT,
        bankNumber: '102452000123',
        payBankId: '102',
        payBankName: '中国工商银行',
        subBank: '青岛市南支行',
        provinceId: '370000',
        province: '山东省',
        cityId: '370200',
        city: '青岛市',
        authUrl: '',
      },
      invoiceInfoMap: {
        invoiceType: 2,
        fullName: NAME,
        taxCode: TAX_CODE,
        address: '山东省青岛市市南区香港中路 88 号',
        telephone: '0532-88000057',
        bankId: '中国工商银行',
        bankAccount: ACCOUNT,
        businessLicenseUrl: getCertificateImageUrl(
          '营业执照',
          `名称：${NAME}`,
          `统一社会信用代码：${TAX_CODE}`,
        ),
        basicAccountOpeningCertificate: getCertificateImageUrl(
          '开户许可证',
          `存款人：${NAME}`,
          `账号：${ACCOUNT}`,
        ),
        invoiceUrl: getInvoiceImageUrl('增值税专用发票', '25370057', NAME, '1000.00'),
        receiverName: '王海峰',
        receiverMobile: '13800000005',
        receiverProvinceId: '370000',
        receiverProvince: '山东省',
        receiverCityId: '370200',
        receiverCity: '青岛市',
        receiverRegionId: '370202',
        receiverRegion: '市南区',
        receiverDetail: '香港中路 88 号',
      },
      cpcnInfoMap: {
        legalPersonName: '王海峰',
        legalCredentialNumber: '370202198503120015',
        legalCredentialImageA: getCertificateImageUrl(
          '居民身份证',
          '姓名：王海峰',
          '公民身份号码：370202198503120015',
        ),
        legalCredentialImageB: getCertificateImageUrl(
          '居民身份证',
          '签发机关：青岛市公安局市南分局',
          '有效期限：2015.03.12-2035.03.12',
        ),
      },
    },
  },
  58: { hasAcceptedAgreement: false, detail: { status: AuditStatus.open } },
});

export function findSellerAccount({ sellerAccounts }: BackendState, shopId: number): SellerAccount {
  const sellerAccount = sellerAccounts[shopId];
  if (!sellerAccount) throw new HttpError(404, '商家不存在');
  return sellerAccount;
}

/** The progress of the seller's onboarding, as flags of the account record. */
export function getOnboardingFlags(
  { sellerAccounts }: BackendState,
  { extra }: Person,
): Record<string, string> {
  // For a person without `o2oShopId` the number is NaN, so no account matches and the flags stay
  // empty.
  const sellerAccount = sellerAccounts[Number(extra.o2oShopId)];
  if (!sellerAccount) return {};
  const { status, cpcnStatus } = sellerAccount.detail;
  // The three status flags are '1' or '0', whereas `isSign` is 'true' or 'false'.
  const flag = (isSet: boolean) => (isSet ? '1' : '0');
  return {
    isSign: String(sellerAccount.hasAcceptedAgreement),
    customerStatus: flag(status !== AuditStatus.open),
    checkStatus: flag(status === AuditStatus.approved),
    walletAccountStatus: flag(cpcnStatus === AccountStatus.ready),
  };
}

/**
 * Saves the seller's data. Then the data are reviewed or, with `isOpenAccount`, the payment platform opens an account.
 */
export function updateSellerAccount(
  state: BackendState,
  owner: Person,
  { isOpenAccount, ...sent }: MerchantUpdate,
) {
  const sellerAccount = findSellerAccount(state, Number(sent.id));
  const { detail } = sellerAccount;
  // Data under review or behind an open account are locked. Rejected data pass both checks, so the
  // seller can correct and submit them again.
  if (detail.status === AuditStatus.underReview) throw new HttpError(400, '资料正在审核中，请耐心等待');
  if (detail.cpcnStatus === AccountStatus.ready) throw new HttpError(400, '已开户，资料不可修改');
  const { type, payInfoMap, invoiceInfoMap, cpcnInfoMap } = sent;
  // Replaces each section as a whole, without merging single fields, so a caller has to send them
  // complete.
  Object.assign(detail, { type, payInfoMap, invoiceInfoMap, cpcnInfoMap });
  if (!isOpenAccount) {
    // Saving sends even approved data back to review, so applying for an account fails until they
    // are approved again.
    detail.status = AuditStatus.underReview;
    return { code: 2000 };
  }
  if (detail.status !== AuditStatus.approved) throw new HttpError(400, '资料尚未审核通过');
  const { nextAccountRejection: message } = sellerAccount;
  // The prepared rejection is used up here, so the next application goes through unless another
  // reason is set.
  sellerAccount.nextAccountRejection = undefined;
  detail.cpcnStatus = message ? AccountStatus.rejected : AccountStatus.unconfirmed;
  // A rejected application starts no verification. Otherwise the status is now `unconfirmed` and
  // not yet `ready`.
  if (!message) startBankVerification(state, owner.id, toBankAccount(type, payInfoMap));
  return { code: 2000, status: detail.cpcnStatus, message };
}

/** Approves the seller's data, or rejects them if there is a reason. */
export function reviewSellerAccount(state: BackendState, shopId: number, rejectReason?: string) {
  const { detail } = findSellerAccount(state, shopId);
  // A decision ends the review, so a second one on the same submission fails.
  if (detail.status !== AuditStatus.underReview)
    throw new HttpError(400, `shop ${shopId} has no data to review`);
  detail.status = rejectReason ? AuditStatus.rejected : AuditStatus.approved;
  // Approving without a reason also clears the one from an earlier rejection.
  detail.rejectReason = rejectReason;
}
