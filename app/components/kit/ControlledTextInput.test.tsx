import { fireEvent, render, screen } from '@testing-library/react-native';
import { ControlledTextInput, type ControlledTextInputProps } from './ControlledTextInput';
import { normalizeTaxNumber } from './normalizeInput';

function typeInto(text: string, props: ControlledTextInputProps = {}) {
  const onChange = jest.fn();
  render(<ControlledTextInput accessibilityLabel="field" {...props} onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('field'), text);
  return onChange.mock.lastCall?.[0];
}

test.each(['138 0000 0001', '\u202d+86 138-0000-0001\u202c', '１３８００００００01\n'])(
  'turns the pasted mobile number %j into its 11 digits',
  (text) => expect(typeInto(text, { maxLength: 11 })).toBe('13800000001'),
);

test('removes the spaces from a pasted card number before applying maxLength', () => {
  expect(typeInto('6222 0212 3456 7890 123', { keyboardType: 'numeric', maxLength: 19 })).toBe(
    '6222021234567890123',
  );
});

test('removes the spaces from an ID card number and capitalizes its x', () => {
  expect(typeInto('110105 19900307 123x', { maxLength: 18 })).toBe('11010519900307123X');
});

test('removes the space that keyboards add after an email address', () => {
  expect(typeInto('lin@shop.example ')).toBe('lin@shop.example');
});

test('removes the spaces from a taxpayer number', () => {
  expect(typeInto('9137 0200 MA3C 1X2Y 5K\n', { normalize: normalizeTaxNumber, maxLength: 20 })).toBe(
    '91370200MA3C1X2Y5K',
  );
});

test('ignores a digit that is typed into the middle of a full field', () => {
  expect(typeInto('12934', { value: '1234', keyboardType: 'numeric', maxLength: 4 })).toBe('1234');
});

test("doesn't change landline numbers, passwords and long texts", () => {
  expect(typeInto('0532-88888888', { keyboardType: 'phone-pad' })).toBe('0532-88888888');
  expect(typeInto('8613800000001', { keyboardType: 'number-pad' })).toBe('8613800000001');
  expect(typeInto('138 0000 0001', { secureTextEntry: true })).toBe('138 0000 0001');
  expect(typeInto('13800000001 ', { maxLength: 200 })).toBe('13800000001 ');
});
