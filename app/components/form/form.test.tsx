import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from 'app/components/overlay/Toast';
import { FormState } from './FormState';
import { LabeledFieldInput } from './LabeledFieldInput';
import { findError, type Rules } from './rules';

interface Invoice {
  kind: string;
  title: string;
  taxNumber: string;
  phone: string;
}

const requireText = (message: string) => [{ required: true, message }];

const InvoiceForm = ({ form, isCompany }: { form: FormState<Invoice>; isCompany: boolean }) => (
  <>
    <LabeledFieldInput form={form} id="title" placeholder="抬头" rules={requireText('请输入抬头')} />
    {isCompany && (
      <LabeledFieldInput form={form} id="taxNumber" placeholder="税号" rules={requireText('请填写税号')} />
    )}
    <LabeledFieldInput form={form} id="phone" placeholder="电话" rules={requireText('请填写电话')} />
  </>
);

let showToast: jest.SpyInstance;
beforeEach(() => {
  showToast = jest.spyOn(Toast, 'info').mockImplementation(() => {});
});

test('shows the first error from top to bottom, even if its field appeared later', () => {
  const form = new FormState<Invoice>();
  const { rerender } = render(<InvoiceForm form={form} isCompany={false} />);
  fireEvent.changeText(screen.getByPlaceholderText('抬头'), '曜岑');
  rerender(<InvoiceForm form={form} isCompany />);
  act(() => void form.validateFields());
  expect(showToast).toHaveBeenLastCalledWith('请填写税号');
});

test("doesn't validate or submit a field that has disappeared, and restores its text when it appears again", async () => {
  const form = new FormState<Invoice>({ title: '曜岑', phone: '0571' });
  const { rerender } = render(<InvoiceForm form={form} isCompany />);
  fireEvent.changeText(screen.getByPlaceholderText('税号'), '9133');
  rerender(<InvoiceForm form={form} isCompany={false} />);
  const send = jest.fn();
  await act(() => form.submit(send));
  expect(send).toHaveBeenCalledWith({ title: '曜岑', phone: '0571' });
  rerender(<InvoiceForm form={form} isCompany />);
  expect(screen.getByDisplayValue('9133')).toBeTruthy();
});

test("doesn't submit twice at the same time, and keeps the input if submitting fails", async () => {
  const form = new FormState<Invoice>({ title: '曜岑' });
  render(<LabeledFieldInput form={form} id="title" placeholder="抬头" />);
  fireEvent.changeText(screen.getByPlaceholderText('抬头'), '曜岑电器');
  let fail = () => {};
  const send = jest.fn(
    () =>
      new Promise<void>((_, reject) => {
        fail = () => reject(new Error('no network'));
      }),
  );
  const sent = form.submit(send);
  await form.submit(send);
  expect(send).toHaveBeenCalledTimes(1);
  fail();
  await expect(sent).rejects.toThrow('no network');
  expect(screen.getByDisplayValue('曜岑电器')).toBeTruthy();
  form.submit(send);
  expect(send).toHaveBeenCalledTimes(2);
});

test.each<[string, Rules<{ other: string }>, string, string | undefined]>([
  ['a required text is missing', [{ required: true, message: '必填' }], '', '必填'],
  ['a required text consists only of spaces', [{ required: true, message: '必填' }], '  ', '必填'],
  ['an empty text passes any pattern', [{ pattern: /^\d{6}$/, message: '六位' }], '', undefined],
  ['a text fails the pattern', [{ pattern: /^\d{6}$/, message: '六位' }], '12345', '六位'],
  [
    'the message is that of the first failed rule',
    [
      { required: true, message: '一' },
      { pattern: /x/, message: '二' },
    ],
    'y',
    '二',
  ],
  [
    'the message of a rule replaces that of its validator',
    [{ validator: () => '原文', message: '改写' }],
    'y',
    '改写',
  ],
  ['the message of the validator is used if the rule has none', [{ validator: () => '原文' }], 'y', '原文'],
  [
    'a validator can compare the value with other fields',
    [{ validator: (v, { other }) => (v === other ? undefined : '不一致') }],
    'y',
    '不一致',
  ],
])('findError: %s', (_name, rules, value, error) => {
  expect(findError(rules, value, { other: 'x' })).toBe(error);
});
