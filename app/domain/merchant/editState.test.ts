import type { O2OCustomerDetail } from '../merchant';
import { getEditState } from './editState';

const person = { legalPersonName: '孙雅静', legalCredentialNumber: '370202199005200026' };

/** Names of the `EditState` fields that are true. */
const getAllowedActions = (detail: O2OCustomerDetail) =>
  Object.entries(getEditState(detail))
    .flatMap(([name, isOn]) => (isOn ? [name] : []))
    .join(' ') || 'nothing';

test.each<
  [
    description: string,
    status: O2OCustomerDetail['status'],
    accountStatuses: O2OCustomerDetail['cpcnStatus'][],
    expected: string,
  ]
>([
  ['not submitted', 0, [undefined, 0, 20, 40, 53], 'editable crsBtn'],
  ['rejected', -2, [undefined, '', 30, 60], 'editable crsBtn'],
  ['under review', 1, [30, 40, 50], 'editable'],
  ['under review', 1, [undefined, 20, 53, 60], 'nothing'],
  ['approved', 2, [undefined, 0, '', 20], 'cpcnBtn'],
  ['approved', 2, [30, 40, 50, '50'], 'editable cpcnBtn'],
  ['approved', 2, [53, 60, '60'], 'nextBtn'],
  ['approved', 2, [45], 'nothing'],
  ['in an unknown state', -1, [30, 40, 50], 'editable'],
  ['in an unknown state', -1, [undefined, 20, 53], 'nothing'],
  ['in an unknown state', undefined, [undefined, 53], 'nothing'],
  ['not submitted', 0, [1, '1'], 'nothing'],
  ['approved', '2', [1], 'nothing'],
])(
  'if the data is %s (%p) and the account has one of the statuses %p, getEditState enables "%s"',
  (_, status, accountStatuses, expected) => {
    for (const cpcnStatus of accountStatuses)
      expect([cpcnStatus, getAllowedActions({ status, cpcnStatus, cpcnInfoMap: person })]).toEqual([
        cpcnStatus,
        expected,
      ]);
  },
);

test.each([
  ['under review', 1, undefined, 'editable cpcnBtn'],
  ['approved', 2, undefined, 'editable cpcnBtn'],
  ['approved', 2, 53, 'editable cpcnBtn nextBtn'],
  ['approved', 2, 1, 'nothing'],
  ['not submitted', 0, undefined, 'editable crsBtn'],
])(
  'if the legal representative is missing, the data is %s (%p) and the account has the status %p, getEditState enables "%s"',
  (_, status, cpcnStatus, expected) => {
    expect(getAllowedActions({ status, cpcnStatus })).toBe(expected);
    expect(getAllowedActions({ status, cpcnStatus, cpcnInfoMap: { legalPersonName: '孙雅静' } })).toBe(
      expected,
    );
  },
);
