import { parseJson } from './parse';

test('a broken text or one of another kind gives what the caller can go on with', () => {
  expect(parseJson('[1]', [])).toEqual([1]);
  expect(parseJson('{"a":1}', {})).toEqual({ a: 1 });
  for (const text of [undefined, null, '', 'oops', 'null', '{}', '"text"'])
    expect(parseJson(text, ['none'])).toEqual(['none']);
  expect(parseJson('null')).toBeUndefined();
});
