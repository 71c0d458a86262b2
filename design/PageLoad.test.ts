import { drawnPageOf } from './PageLoad';

test('a colour that the operators have emptied is none', () => {
  const data = '[{"key":"board","content":{"data":{"backgroundColor":"","title":""}},"dotActiveColor":""}]';
  const { layout } = drawnPageOf('/sale', { id: 1, name: '活动', data });
  expect(layout).toStrictEqual([{ key: 'board', content: { data: { title: '' } } }]);
});
