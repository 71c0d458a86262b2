import { ListEmpty } from 'app/components/list/ListEmpty';
import { ListFooter } from 'app/components/list/ListFooter';
import { Sample } from './Sample';

export default function EmptyLists() {
  return (
    <>
      <Sample name="ListEmpty">
        <ListEmpty />
      </Sample>
      <Sample name="ListEmpty with a long text and another button">
        <ListEmpty emptyIconType="kongyemianQuanbudingdan" title="去看看有什么新品" onPress={() => {}}>
          您最近三个月内没有符合筛选条件的订单，换一个筛选条件试试，或者去首页看看有什么新品
        </ListEmpty>
      </Sample>
      <Sample name="ListEmpty hideButton">
        <ListEmpty text="暂无消息" hideButton />
      </Sample>
      <Sample name="ListFooter">
        <ListFooter noMore />
      </Sample>
    </>
  );
}
