import { act, render, screen } from '@testing-library/react-native';
import { getMenusInfo } from 'app/services/article';
import { WidgetHostContext } from 'cms/WidgetHostContext';
import DesignMessageList from './DesignMessageList';

jest.mock('app/services/article');

test("shows the first tab after a timeout if the names of the other tabs don't load", () => {
  jest.useFakeTimers();
  jest.mocked(getMenusInfo).mockReturnValue(new Promise(() => {}));
  const data = { types: [{ menuId: 7 }], list: [{ id: 1, name: '梅雨季怎么选洗烘一体' }] };
  const record = { key: 'news', component: 'design/messageList', content: { data } };
  render(
    <WidgetHostContext.Provider value={{ gotoPage: jest.fn(), scrollToKey: jest.fn() }}>
      <DesignMessageList designContext={record} />
    </WidgetHostContext.Provider>,
  );
  expect(screen.getByText('官方资讯')).not.toBeVisible();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('官方资讯')).toBeVisible();
});
