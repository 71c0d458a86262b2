import { alert } from 'app/components/dialog/alertDialog';
import { ListView } from 'app/components/list/ListView';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { Screen } from 'app/components/screen/Screen';
import { DAYS_PER_PAGE } from 'app/domain/footprint';
import { FootprintRow } from './FootprintRow';
import { type Footprint as Row, useFootprints, withDayTitles } from './useFootprints';

const keyOf = ({ date, viewedItem }: Row) => `${date} ${viewedItem.item.id}`;

/** Lists the items that the user has viewed, newest first. */
export default function Footprint() {
  const { list, loadPage, remove, clear } = useFootprints();
  const confirmClear = () =>
    alert('清空', '确定清空么?', [{ text: '取消' }, { text: '清空', type: 'warning', onPress: clear }]);
  return (
    <Screen
      headerTitle="我的足迹"
      rightButton={<HeaderButton onPress={() => void confirmClear()}>清空</HeaderButton>}
    >
      <ListView
        ref={list}
        pageSize={DAYS_PER_PAGE}
        onFetch={loadPage}
        handleData={withDayTitles}
        keyExtractor={keyOf}
        renderRow={(row) => <FootprintRow key={keyOf(row)} row={row} onDelete={remove} />}
      />
    </Screen>
  );
}
