import { fireEvent, render, screen } from '@testing-library/react-native';
import { ControlledTextInput, type ControlledTextInputProps } from './ControlledTextInput';
import { normalizeTaxNumber } from './normalizeInput';

function typed(text: string, props: ControlledTextInputProps = {}) {
  const onChange = jest.fn();
  render(<ControlledTextInput accessibilityLabel="field" {...props} onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('field'), text);
  return onChange.mock.lastCall?.[0];
}

test.each(['138 0000 0001', '\u202d+86 138-0000-0001\u202c', '１３８００００００01\n'])(
  'takes the mobile number %j whole',
  (text) => expect(typed(text, { maxLength: 11 })).toBe('13800000001'),
);

test('takes a card number with blanks whole', () => {
  expect(typed('6222 0212 3456 7890 123', { keyboardType: 'numeric', maxLength: 19 })).toBe(
    '6222021234567890123',
  );
});

test('takes an identity number with blanks and a small x', () => {
  expect(typed('110105 19900307 123x', { maxLength: 18 })).toBe('11010519900307123X');
});

test('takes an email address without the space that keyboards add', () => {
  expect(typed('lin@shop.example ')).toBe('lin@shop.example');
});

test('takes a taxpayer number with blanks', () => {
  expect(typed('9137 0200 MA3C 1X2Y 5K\n', { normalize: normalizeTaxNumber, maxLength: 20 })).toBe(
    '91370200MA3C1X2Y5K',
  );
});

test('takes no further digit once it is full', () => {
  expect(typed('12934', { value: '1234', keyboardType: 'numeric', maxLength: 4 })).toBe('1234');
});

test('leaves other text alone', () => {
  expect(typed('0532-88888888', { keyboardType: 'phone-pad' })).toBe('0532-88888888');
  expect(typed('8613800000001', { keyboardType: 'number-pad' })).toBe('8613800000001');
  expect(typed('138 0000 0001', { secureTextEntry: true })).toBe('138 0000 0001');
  expect(typed('13800000001 ', { maxLength: 200 })).toBe('13800000001 ');
});
