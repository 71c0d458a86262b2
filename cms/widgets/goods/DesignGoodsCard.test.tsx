import { fireEvent, render, screen } from '@testing-library/react-native';
import { WidgetHostContext } from 'cms/WidgetHostContext';
import type { CardLayout } from './cardLayouts';
import DesignGoodsCard from './DesignGoodsCard';
import DesignGoodsSlider from './DesignGoodsSlider';
import type { GoodsCardItem } from './GoodsCard';

const gotoPage = jest.fn();

function show(items: GoodsCardItem[], { type = 'half' as CardLayout, buyButton = false } = {}) {
  const record = { key: 'cards', component: 'goodsCard', content: { data: { type, items, buyButton } } };
  render(
    <WidgetHostContext.Provider value={{ gotoPage, scrollToKey: jest.fn() }}>
      <DesignGoodsCard designContext={record} />
    </WidgetHostContext.Provider>,
  );
}

test.each<[GoodsCardItem, string[]]>([
  [{ id: 1, price: 19.9 }, ['¥19.90']],
  [{ id: 1, price: 0.29, multiSku: true }, ['¥0.29起']],
  [{ id: 1, type: '7', price: 19.99, originPrice: 2999 }, ['1999积分', '市场价2999']],
  [{ id: 1, type: 5, price: 12 }, ['1200积分']],
])('the card of an item with %j shows %j', (item, texts) => {
  show([item]);
  for (const text of texts) screen.getByText(text);
});

test("a card's button opens the item", () => {
  show([{ id: 5, price: 1 }], { buyButton: true });
  fireEvent.press(screen.getByText('立即购买'));
  expect(gotoPage).toHaveBeenCalledWith({ page: '/pages/goods', query: 'id=5' });
});

test('a card without an item is left out', () => {
  show([{ title: '无' }]);
  expect(screen.queryByText('无')).toBeNull();
});

test('small cards have no button', () => {
  show([{ id: 5, price: 1 }], { type: 'third', buyButton: true });
  expect(screen.queryByText('立即购买')).toBeNull();
});

test('shows a message if there are no cards', () => {
  show([]);
  screen.getByText('当前暂无商品数据');
});

test('a slider shows HTML descriptions as plain text', () => {
  const item = { id: 1, price: 1, desc: '<p>容量&nbsp;512L</p><p>一级能效</p>' };
  const record = {
    key: 'slider',
    component: 'goodsSlider',
    content: { data: { items: [item], display: ['desc' as const] } },
  };
  render(
    <WidgetHostContext.Provider value={{ gotoPage, scrollToKey: jest.fn() }}>
      <DesignGoodsSlider designContext={record} />
    </WidgetHostContext.Provider>,
  );
  screen.getByText('容量 512L 一级能效');
});

test('a slider keeps its scroll position when it is mounted again', () => {
  const items = Array.from({ length: 20 }, (_, id) => ({ id, price: 1, title: `好物${id}` }));
  const record = {
    key: 'slider',
    component: 'goodsSlider',
    content: { data: { items, display: ['title' as const] } },
  };
  const slider = (
    <WidgetHostContext.Provider value={{ gotoPage, scrollToKey: jest.fn() }}>
      <DesignGoodsSlider designContext={record} />
    </WidgetHostContext.Provider>
  );
  const { unmount, UNSAFE_getByType } = render(slider);
  fireEvent.scroll(UNSAFE_getByType(require('react-native').FlatList), {
    nativeEvent: {
      contentOffset: { x: 1400, y: 0 },
      contentSize: { width: 3200, height: 200 },
      layoutMeasurement: { width: 390, height: 200 },
    },
  });
  unmount();
  render(slider);
  screen.getByText(/好物10/);
});
