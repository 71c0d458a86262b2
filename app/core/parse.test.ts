import { isSet, parseJson, parseServerJson } from './parse';

test('parseJson returns the fallback for invalid JSON and for values of another type', () => {
  expect(parseJson('[1]', [])).toEqual([1]);
  expect(parseJson('{"a":1}', {})).toEqual({ a: 1 });
  for (const text of [undefined, null, '', 'oops', 'null', '{}', '"text"'])
    expect(parseJson(text, ['none'])).toEqual(['none']);
  expect(parseJson('null')).toBeUndefined();
  expect(parseJson<number[]>([1], [])).toEqual([1]);
});

test('parseServerJson converts amounts and times to numbers, but not other numeric strings', () => {
  const text =
    '{"reduceFee":"5000","startAt":"1800000000000","usableAmount":"12.5","mobile":"13800000001","fee":""}';
  expect(parseServerJson(text)).toStrictEqual({
    reduceFee: 5000,
    startAt: 1_800_000_000_000,
    usableAmount: 12.5,
    mobile: '13800000001',
    fee: '',
  });
});

test('parseServerJson drops null fields and list entries at any depth', () => {
  const text = '{"name":null,"tags":[null,{"id":1,"to":null}],"stock":0,"note":"","open":false}';
  expect(parseServerJson(text)).toStrictEqual({ tags: [{ id: 1 }], stock: 0, note: '', open: false });
  expect(parseServerJson('null')).toBeUndefined();
});

test("isSet accepts everything but falsy values, 'false' and '0'", () => {
  expect([true, 1, 'true', '2027-01-08', {}].every(isSet)).toBe(true);
  expect([undefined, false, 0, '', 'false', '0'].some(isSet)).toBe(false);
});

test('parseJson converts numbers to strings in fields that hold text', () => {
  expect(parseJson('{"name":618,"opts":[{"url":5}],"sort":1}', {})).toEqual({
    name: '618',
    opts: [{ url: '5' }],
    sort: 1,
  });
});
