import { AccountStatus, AuditStatus, type O2OCustomerDetail } from '../merchant';

/** Whether the owner can edit the shop's data, and which buttons the form has. */
export interface EditState {
  editable: boolean;
  /** Button "确认提交", which submits the data for review. */
  crsBtn: boolean;
  /** Button "企业认证", which opens an account at the payment platform. */
  cpcnBtn: boolean;
  /** Button "认证校验", which confirms that account. */
  nextBtn: boolean;
}

/** Account statuses after which the owner must correct the data, because the payment platform rejected it. */
const REJECTED_STATUSES = [30, AccountStatus.rejected, 50];
const OPENABLE_STATUSES = [0, 20, ...REJECTED_STATUSES];
const UNVERIFIED_STATUSES = [AccountStatus.unconfirmed, 60];

const readOnly: EditState = { editable: false, crsBtn: false, cpcnBtn: false, nextBtn: false };

export function getEditState({ status, cpcnStatus, cpcnInfoMap = {} }: O2OCustomerDetail): EditState {
  const audit = Number(status ?? Number.NaN);
  const account = Number(cpcnStatus || 0);
  if (account === AccountStatus.ready) return readOnly;

  const isOpen = audit === AuditStatus.open || audit === AuditStatus.rejected;
  const isApproved = audit === AuditStatus.approved;
  const { legalPersonName, legalCredentialNumber } = cpcnInfoMap;
  // The data was submitted before a legal representative was required, so the owner must add one.
  const isLegalPersonMissing =
    (isApproved || audit === AuditStatus.underReview) && !(legalPersonName && legalCredentialNumber);
  return {
    editable: isOpen || REJECTED_STATUSES.includes(account) || isLegalPersonMissing,
    crsBtn: isOpen,
    cpcnBtn: (isApproved && OPENABLE_STATUSES.includes(account)) || isLegalPersonMissing,
    nextBtn: isApproved && UNVERIFIED_STATUSES.includes(account),
  };
}
