import { isSet, parseJson, readJson } from './parse';

test('a broken text or one of another kind gives what the caller can go on with', () => {
  expect(parseJson('[1]', [])).toEqual([1]);
  expect(parseJson('{"a":1}', {})).toEqual({ a: 1 });
  for (const text of [undefined, null, '', 'oops', 'null', '{}', '"text"'])
    expect(parseJson(text, ['none'])).toEqual(['none']);
  expect(parseJson('null')).toBeUndefined();
});

test('a null says what a missing field says, however deep it lies', () => {
  const text = '{"name":null,"tags":[null,{"id":1,"to":null}],"stock":0,"note":"","open":false}';
  expect(readJson(text)).toStrictEqual({ tags: [{ id: 1 }], stock: 0, note: '', open: false });
  expect(readJson('null')).toBeUndefined();
});

test('a field is set by whatever it holds but a no', () => {
  expect([true, 1, 'true', '2027-01-08', {}].every(isSet)).toBe(true);
  expect([undefined, false, 0, '', 'false', '0'].some(isSet)).toBe(false);
});
