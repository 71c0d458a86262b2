import { isSet, parseJson, readJson } from './parse';

test('a broken text or one of another kind gives what the caller can go on with', () => {
  expect(parseJson('[1]', [])).toEqual([1]);
  expect(parseJson('{"a":1}', {})).toEqual({ a: 1 });
  for (const text of [undefined, null, '', 'oops', 'null', '{}', '"text"'])
    expect(parseJson(text, ['none'])).toEqual(['none']);
  expect(parseJson('null')).toBeUndefined();
  expect(parseJson<number[]>([1], [])).toEqual([1]);
});

test('the text of an amount or a time is its number; other digits stay what they are', () => {
  const text =
    '{"reduceFee":"5000","startAt":"1800000000000","usableAmount":"12.5","mobile":"13800000001","fee":""}';
  expect(readJson(text)).toStrictEqual({
    reduceFee: 5000,
    startAt: 1_800_000_000_000,
    usableAmount: 12.5,
    mobile: '13800000001',
    fee: '',
  });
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

test('a text whose quotes were left out is one', () => {
  expect(parseJson('{"name":618,"opts":[{"url":5}],"sort":1}', {})).toEqual({
    name: '618',
    opts: [{ url: '5' }],
    sort: 1,
  });
});
