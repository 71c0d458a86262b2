import { alert } from 'app/components/dialog/alert';
import { HeaderButton } from 'app/components/HeaderButton';
import { ListView } from 'app/components/list/ListView';
import { Screen } from 'app/components/Screen';
import { DAYS_OF_PAGE } from 'app/records/footprint';
import { FootprintRow } from './FootprintRow';
import { type Footprint as Row, titled, useHistory } from './useHistory';

const keyOf = ({ date, viewedItem }: Row) => `${date} ${viewedItem.item.id}`;

/** What the person looked at, the newest first. */
export default function Footprint() {
  const { list, loadPage, remove, clear } = useHistory();
  const askToClear = () =>
    alert('清空', '确定清空么?', [{ text: '取消' }, { text: '清空', type: 'warning', onPress: clear }]);
  return (
    <Screen
      headerTitle="我的足迹"
      rightButton={<HeaderButton onPress={() => void askToClear()}>清空</HeaderButton>}
    >
      <ListView
        ref={list}
        pageSize={DAYS_OF_PAGE}
        onFetch={loadPage}
        handleData={titled}
        keyExtractor={keyOf}
        renderRow={(row) => <FootprintRow key={keyOf(row)} row={row} onDelete={remove} />}
      />
    </Screen>
  );
}
