import { groupMessageTypes } from './message';

const type = (typeName: string, level: number, typeId = 1) => ({ typeId, typeName, level });

test('groupMessageTypes returns the main types in a fixed order, and the others in the order of the response', () => {
  const { primaryNewsTypeList, secondaryNewsTypeList, newsTypeList } = groupMessageTypes([
    type('系统通知', 1),
    type('促销信息', 1),
    type('会员权益', 0),
    type('活动通知', 1, 2),
    type('交易提醒', 1),
    type('活动通知', 1, 3),
    type('促销信息', 0),
    type('内部消息', 2),
  ]);
  expect(primaryNewsTypeList.map(({ typeName, typeId }) => typeName + typeId)).toEqual([
    '交易提醒1',
    '活动通知3',
  ]);
  expect(secondaryNewsTypeList.map(({ typeName }) => typeName)).toEqual(['系统通知']);
  expect(newsTypeList.map(({ typeName }) => typeName)).toEqual(['会员权益', '促销信息']);
});
