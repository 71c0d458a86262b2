import * as rules from './regexRules';
import * as validators from './validators';

test.each([
  [
    'mobileRule',
    rules.mobileRule,
    ['13812345678', '19912345678', '92123456789', '64123456789'],
    ['12812345678', '1381234567'],
  ],
  ['phoneRule', rules.phoneRule, ['0571-12345678', '010 1234567'], ['12345']],
  ['telephoneRule', rules.telephoneRule, ['0571-12345678', '13812345678'], ['hello']],
  ['priceRule', rules.priceRule, ['0', '0.5', '12.', '12.34'], ['012', '1.234', '.5']],
  ['passwordRule', rules.passwordRule, ['abc_123!'], ['abc12', 'abc 123']],
  [
    'emailRule',
    rules.emailRule,
    ['li.wei_wang@mail.example.com', 'A1@b.cn'],
    ['a..b@c.com', 'a@b.c', 'a_@b.com', '@b.com'],
  ],
  [
    'taxNumRule',
    rules.taxNumRule,
    ['A'.repeat(15), '1'.repeat(18), '1'.repeat(20)],
    ['1'.repeat(16), 'a'.repeat(18)],
  ],
  [
    'urlRule',
    rules.urlRule,
    ['yaocen.cn', '//m.yaocen.cn/a?b=c', 'https://www.a-b.com:80'],
    ['user/coupons', 'Yaocen.cn'],
  ],
])('%s accepts valid values and rejects invalid ones', (_, rule, passes, fails) => {
  expect(passes.filter((text) => !rule.test(text))).toEqual([]);
  expect(fails.filter((text) => rule.test(text))).toEqual([]);
});

const identity = (monthAndDay: string) => `3702021990${monthAndDay}123X`;

test.each([
  ['checkPhone', validators.checkPhone, ['', '13812345678'], ['1381234567']],
  ['checkPassword', validators.checkPassword, ['abc_1', 'a b'], ['', ' ', 'abc!']],
  ['checkIdcard', validators.checkIdcard, ['', identity('1231')], [identity('1331'), identity('1232')]],
  ['valiNotEmpty', validators.valiNotEmpty, ['', ' a'], ['  ']],
  ['valChineseWord', validators.valChineseWord, ['王五'], ['', '王 五', '王（五）']],
  ['valChineseWord2', validators.valChineseWord2, ['曜岑（青岛）'], ['', 'Yaocen']],
  ['valmoney', validators.valmoney, ['1', '1.25'], ['', '1.', '1.255', '-1']],
  ['checkInterval', validators.checkInterval(100), ['99.5'], ['', '0', '100', 'many']],
  ['repeat', validators.repeat('abc'), ['abc'], ['', 'abd']],
  ['notRepeat', validators.notRepeat('abc'), ['', 'abd'], ['abc']],
  ['valiMaxLength', validators.valiMaxLength(3), ['', 'abc'], ['abcd']],
])('%s accepts valid values and rejects invalid ones', (_, validate, passes, fails) => {
  expect(passes.filter((text) => validate(text) !== undefined)).toEqual([]);
  expect(fails.filter((text) => !validate(text))).toEqual([]);
});
