import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { SearchPopup } from 'app/components/search/SearchPopup';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import brandLogo from 'app/images/quorvel.png';
import { memo, useState } from 'react';
import { HomeSearchBar } from './HomeSearchBar';

/** Header of the home tab with the messages, the company logo and the search. */
export const HomeTopBar = memo(function HomeTopBar() {
  const navigation = useNavigation();
  /**
   * Whether the search is open. Undefined until the user opens it for the first time, because the popup isn't mounted
   * before that.
   */
  const [isSearching, setSearching] = useState<boolean>();
  const search = () => setSearching(true);
  return (
    <>
      <HomeSearchBar
        leftIcon="ic-info"
        leftExecutionFunction={() => navigation.navigate('News')}
        rightIcon="ic-search"
        rightExecutionFunction={search}
        centerComponent={
          <TouchableOpacity accessibilityLabel="搜索" hitSlop={space.md} onPress={search}>
            <Image source={brandLogo} isNoDefault resizeMode="stretch" style={styles.name} />
          </TouchableOpacity>
        }
        style={styles.bar}
      />
      {isSearching !== undefined && (
        <SearchPopup visible={isSearching} popUpHide={() => setSearching(false)} slideAnimation />
      )}
    </>
  );
});

const styles = createStyles({
  bar: { height: 44, borderBottomWidth: 0 },
  name: { width: 127, height: 20 },
});
