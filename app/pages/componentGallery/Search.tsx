import { Button } from 'app/components/kit/Button';
import { Toast } from 'app/components/overlay/Toast';
import { LogoHeader } from 'app/components/screen/LogoHeader';
import { SearchBar } from 'app/components/search/SearchBar';
import { SearchInput, type SearchInputHandle } from 'app/components/search/SearchInput';
import { SearchPop } from 'app/components/search/SearchPop';
import { SearchPopup } from 'app/components/search/SearchPopup';
import { useRef, useState } from 'react';
import { Sample } from './Sample';

const showToast = (text: string) => () => Toast.info(text);

export default function Search() {
  const [value, setValue] = useState('对开门冰箱');
  const [open, setOpen] = useState(false);
  const [searching, setSearching] = useState(false);
  const sliding = useRef<SearchInputHandle>(null);
  return (
    <>
      <Sample name="SearchBar">
        <SearchBar leftIcon="ic-back" centerText="商品分类" rightSvgTxt="完成" />
        <SearchBar
          leftIcon="ic-remind"
          leftSvgTxt="消息"
          showbadge
          leftExecutionFunction={showToast('左')}
          rightIcon="ic-more"
          rightSvgTxt="更多"
          rightExecutionFunction={showToast('右')}
          barSideStyle={{ width: 44 }}
          centerComponent={<SearchInput isText inputProps={{ onPress: showToast('搜索') }} />}
        />
        <LogoHeader />
        <SearchBar centerFullScreen centerComponent={<SearchInput iconLeft iconRight={false} />} />
      </Sample>
      <Sample name="SearchInput">
        <SearchInput
          iconLeft
          iconRight={false}
          onClear={() => setValue('')}
          inputProps={{ value, onChangeText: setValue, returnKeyType: 'search' }}
        />
      </Sample>
      <Sample name="slideAnimation">
        <SearchInput ref={sliding} slideAnimation />
      </Sample>
      <Sample name="打开" row>
        <Button onClick={() => sliding.current?.slideEnter()}>slideEnter</Button>
        <Button onClick={() => sliding.current?.slideLeave()}>slideLeave</Button>
        <Button onClick={() => setOpen(true)}>SearchPop</Button>
        <Button onClick={() => setSearching(true)}>SearchPopup</Button>
      </Sample>
      <SearchPopup visible={searching} popUpHide={() => setSearching(false)} slideAnimation />
      <SearchPop visible={open} popUpHide={() => setOpen(false)} searchHandle={({ q }) => Toast.info(q)} />
    </>
  );
}
