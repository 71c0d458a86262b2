import type { O2OCustomerDetail } from '../merchant';
import { getEditState } from './editState';

const person = { legalPersonName: '孙雅静', legalCredentialNumber: '370202199005200026' };

/** Names of the `EditState` fields that are true. */
const getAllowedActions = (detail: O2OCustomerDetail) =>
  Object.entries(getEditState(detail))
    .flatMap(([name, isOn]) => (isOn ? [name] : []))
    .join(' ');

test.each<
  [status: O2OCustomerDetail['status'], accountStatuses: O2OCustomerDetail['cpcnStatus'][], expected: string]
>([
  [0, [undefined, 0, 20, 40, 53], 'editable crsBtn'],
  [-2, [undefined, '', 30, 60], 'editable crsBtn'],
  [1, [30, 40, 50], 'editable'],
  [1, [undefined, 20, 53, 60], ''],
  [2, [undefined, 0, '', 20], 'cpcnBtn'],
  [2, [30, 40, 50, '50'], 'editable cpcnBtn'],
  [2, [53, 60, '60'], 'nextBtn'],
  [2, [45], ''],
  [-1, [30, 40, 50], 'editable'],
  [-1, [undefined, 20, 53], ''],
  [undefined, [undefined, 53], ''],
  [0, [1, '1'], ''],
  ['2', [1], ''],
])(
  'getEditState with audit status %p and account status in %p allows "%s"',
  (status, accountStatuses, expected) => {
    for (const cpcnStatus of accountStatuses)
      expect([cpcnStatus, getAllowedActions({ status, cpcnStatus, cpcnInfoMap: person })]).toEqual([
        cpcnStatus,
        expected,
      ]);
  },
);

test.each([
  [1, undefined, 'editable cpcnBtn'],
  [2, undefined, 'editable cpcnBtn'],
  [2, 53, 'editable cpcnBtn nextBtn'],
  [2, 1, ''],
  [0, undefined, 'editable crsBtn'],
])(
  'getEditState without a legal representative, with audit status %p and account status %p, allows "%s"',
  (status, cpcnStatus, expected) => {
    expect(getAllowedActions({ status, cpcnStatus })).toBe(expected);
    expect(getAllowedActions({ status, cpcnStatus, cpcnInfoMap: { legalPersonName: '孙雅静' } })).toBe(
      expected,
    );
  },
);
