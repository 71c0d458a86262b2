import type { Random } from './random';

/** Valid inputs, by words in the label or placeholder of the field. */
const VALID_INPUTS: [RegExp, string][] = [
  [/手机|联系电话/, '13800000001'],
  [/图形|图片验证码/, 'abcd'],
  [/验证码|支付密码/, '123456'],
  [/密码/, 'Aa123456'],
  [/账号/, '13800000001'],
  [/姓名|收货人/, '林小满'],
  [/身份证/, '370202199005201002'],
  [/银行卡|银行账号/, '6222020000000001'],
  [/金额|价格|数量/, '1'],
  [/地址/, '香港中路 1 号'],
];

/** Invalid or extreme inputs. */
const INVALID_INPUTS = [
  '😀👨‍👩‍👧‍👦🇨🇳',
  '很'.repeat(5000),
  '   ',
  '-1',
  '-99999',
  '99999999999999999999',
  '1e9',
  '0',
  '0.001',
  '１２３',
  '１３８００００００１',
  '<b>x</b>"\'&',
  '../..?x=1#',
  'NaN',
  '',
];

const getValidInput = (label: string) => VALID_INPUTS.find(([word]) => word.test(label))?.[1] ?? '好的';

export const pickInput = (random: Random, label: string): string =>
  random.chance(0.5) ? getValidInput(label) : random.pick(INVALID_INPUTS);
