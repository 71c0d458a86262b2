import { openTestApp } from 'app/testing/testApp';

test.each<[string, string, string[]]>([
  ['names two, of which one is gone', '{"ids":"301,302"}', ['分佣规则']],
  ['names none', '{}', []],
  ['cannot be read', '分佣规则', []],
])('the articles of a setting that %s', async (_, setting, names) => {
  const { store, backend } = await openTestApp();
  backend.state.configuration['ec.activity.rule'] = setting;
  backend.addFault('GET /api/quorvel/article/ids/301,302 [{"id":301,"name":"分佣规则"},null]');
  await store.dispatch({ type: 'search/getCustomArticles', payload: 'ec.activity.rule' });
  expect(store.getState().search.articleList.map(({ name }) => name)).toEqual(names);
});
