import { AccountStatus, AuditStatus, type O2OCustomerDetail } from '../merchant';

/** What the owner may do with the shop's data. */
export interface EditState {
  editable: boolean;
  /** "确认提交" */
  crsBtn: boolean;
  /** "企业认证" */
  cpcnBtn: boolean;
  /** "认证校验" */
  nextBtn: boolean;
}

/** The payment platform wants other data. */
const REJECTED_STATUSES = [30, AccountStatus.refused, 50];
const OPENABLE_STATUSES = [0, 20, ...REJECTED_STATUSES];
const UNVERIFIED_STATUSES = [AccountStatus.toProve, 60];

const readOnly: EditState = { editable: false, crsBtn: false, cpcnBtn: false, nextBtn: false };

export function getEditState({ status, cpcnStatus, cpcnInfoMap = {} }: O2OCustomerDetail): EditState {
  const audit = Number(status ?? Number.NaN);
  const account = Number(cpcnStatus || 0);
  if (account === AccountStatus.ready) return readOnly;

  const isOpen = audit === AuditStatus.open || audit === AuditStatus.refused;
  const isApproved = audit === AuditStatus.approved;
  const { legalPersonName, legalCredentialNumber } = cpcnInfoMap;
  // Data from before the mall asked for a legal person.
  const isOld =
    (isApproved || audit === AuditStatus.underReview) && !(legalPersonName && legalCredentialNumber);
  return {
    editable: isOpen || REJECTED_STATUSES.includes(account) || isOld,
    crsBtn: isOpen,
    cpcnBtn: (isApproved && OPENABLE_STATUSES.includes(account)) || isOld,
    nextBtn: isApproved && UNVERIFIED_STATUSES.includes(account),
  };
}
