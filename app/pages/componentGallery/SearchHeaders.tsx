import { AntdSearchBar } from 'app/components/search/AntdSearchBar';
import { Sample } from './Sample';

export default function SearchHeaders() {
  return (
    <>
      <Sample name="AntdSearchBar">
        <AntdSearchBar title="待审核曜推客" placeholder="请输入曜推客手机号" />
      </Sample>
      <Sample name="with an extra button">
        <AntdSearchBar title="我的银行卡" rightButtons={[{ name: '帮助', handler: () => {} }]} />
      </Sample>
      <Sample name="forceSearch">
        <AntdSearchBar forceSearch value="滤网" />
      </Sample>
    </>
  );
}
