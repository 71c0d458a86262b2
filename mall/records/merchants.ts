/*
 * Holds what each partner shop has handed in and moves it through two stages: the mall's review of
 * the papers, then the account at the payment platform. `updateMerchant` starts either stage,
 * `audit` ends the review, and `merchantStates` turns the result into flags for the account
 * record. They share the `detail` object, which is changed in place. An account can only be asked
 * for once the papers are approved.
 */
import {
  AccountStatus,
  AuditStatus,
  type MerchantUpdate,
  type O2OCustomerDetail,
} from 'app/records/merchant';
import { avatarPicture, invoicePicture } from '../pictures/address';
import { Refusal } from '../refusal';
import type { MallState } from '../state';
import { toProve } from './bankProofs';
import type { Person } from './people';
import { collectionAccount } from './wallets';

/** What the owner of a partner shop has agreed to and told of it. */
export interface Merchant {
  /**
   * Independent of the review; `merchantStates` reports it as `isSign`.
   */
  hasAgreed: boolean;
  /**
   * Carries both stages: `status` for the review and `cpcnStatus` for the account, which stays
   * unset until one is asked for.
   */
  detail: O2OCustomerDetail;
  /** Why the payment platform refuses the next account that is asked for. */
  accountRefusal?: string;
}

const paper = invoicePicture('91370202MA3C5H8P2X', '青岛海峰家电有限公司', '');

/**
 * A function, so that each call gives fresh records that can be changed without touching another
 * state. Shop 57 has finished both stages, and 58 has not begun.
 */
export const createMerchants = (): Record<number, Merchant> => ({
  57: {
    hasAgreed: true,
    detail: {
      type: 1,
      status: AuditStatus.approved,
      cpcnStatus: AccountStatus.ready,
      payInfoMap: {
        payAccountName: '青岛海峰家电有限公司',
        payBankAccount: '3803021009000012345',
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
        fullName: '青岛海峰家电有限公司',
        taxCode: '91370202MA3C5H8P2X',
        address: '山东省青岛市市南区香港中路 88 号',
        telephone: '0532-88000057',
        bankId: '中国工商银行',
        bankAccount: '3803021009000012345',
        businessLicenseUrl: paper,
        basicAccountOpeningCertificate: paper,
        invoiceUrl: paper,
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
        legalCredentialImageA: avatarPicture(5),
        legalCredentialImageB: paper,
      },
    },
  },
  58: { hasAgreed: false, detail: { status: AuditStatus.open } },
});

/**
 * An id that is not a number finds nothing either and ends in the same refusal.
 */
export function merchantOf({ merchants }: MallState, shopId: number): Merchant {
  const merchant = merchants[shopId];
  if (!merchant) throw new Refusal(404, '商家不存在');
  return merchant;
}

/** What the account record says of its owner's way into the mall. */
export function merchantStates({ merchants }: MallState, { extra }: Person): Record<string, string> {
  // People without a shop are ordinary here: a missing shop id becomes NaN, finds no merchant and
  // gives no flags, where `merchantOf` would refuse.
  const merchant = merchants[Number(extra.o2oShopId)];
  if (!merchant) return {};
  const { status, cpcnStatus } = merchant.detail;
  // These flags are '1' or '0', but `isSign` is 'true' or 'false'. `customerStatus` is set once
  // anything was handed in, even if it was refused later; for shop 58 each flag is '0' and
  // `isSign` is 'false'.
  const flag = (isSet: boolean) => (isSet ? '1' : '0');
  return {
    isSign: String(merchant.hasAgreed),
    customerStatus: flag(status !== AuditStatus.open),
    checkStatus: flag(status === AuditStatus.approved),
    walletAccountStatus: flag(cpcnStatus === AccountStatus.ready),
  };
}

/** Takes what the owner has sent; the review begins, or the payment platform is asked for an account. */
export function updateMerchant(state: MallState, owner: Person, { isOpenAccount, ...sent }: MerchantUpdate) {
  const merchant = merchantOf(state, Number(sent.id));
  const { detail } = merchant;
  // Papers are locked while somebody reviews them and for good once the account is ready, so both
  // refusals come before anything is stored.
  if (detail.status === AuditStatus.underReview) throw new Refusal(400, '资料正在审核中，请耐心等待');
  if (detail.cpcnStatus === AccountStatus.ready) throw new Refusal(400, '已开户，资料不可修改');
  const { type, payInfoMap, invoiceInfoMap, cpcnInfoMap } = sent;
  // Replaces all four parts at once; a part that was not sent becomes undefined instead of keeping
  // its old value.
  Object.assign(detail, { type, payInfoMap, invoiceInfoMap, cpcnInfoMap });
  // Without the wish for an account this is a handing in of papers, and the review starts anew
  // even if earlier ones were approved.
  if (!isOpenAccount) {
    detail.status = AuditStatus.underReview;
    return { code: 2000 };
  }
  if (detail.status !== AuditStatus.approved) throw new Refusal(400, '资料尚未审核通过');
  // The planned refusal is taken out before it is used, so it works once and the next request goes
  // through. Only an accepted request calls `toProve`.
  const { accountRefusal: message } = merchant;
  merchant.accountRefusal = undefined;
  detail.cpcnStatus = message ? AccountStatus.refused : AccountStatus.toProve;
  if (!message) toProve(state, owner.id, collectionAccount(type, payInfoMap));
  // The code is 2000 for a refused account too; the caller has to look at `status` and `message`.
  return { code: 2000, status: detail.cpcnStatus, message };
}

/** The mall's answer to what a merchant has handed in. */
export function audit(state: MallState, shopId: number, rejectReason?: string) {
  // Only papers under review can be judged, so a second verdict on the same papers throws.
  // Approval also clears the reason left by an earlier refusal.
  const { detail } = merchantOf(state, shopId);
  if (detail.status !== AuditStatus.underReview)
    throw new Refusal(400, `shop ${shopId} has handed in nothing`);
  detail.status = rejectReason ? AuditStatus.refused : AuditStatus.approved;
  detail.rejectReason = rejectReason;
}
