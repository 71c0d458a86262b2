import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { BackButton } from 'app/components/screen/BackButton';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';

interface StoreSearchBarProps {
  cityName: string;
  onCityPress: () => unknown;
  value: string;
  onChangeText: (text: string) => void;
}

/** A back button, the selected city and a search field for its stores. */
export function StoreSearchBar({ cityName, onCityPress, value, onChangeText }: StoreSearchBarProps) {
  const { goBack } = useNavigation();
  return (
    <SearchInput
      iconRight={false}
      wrapStyle={styles.bar}
      onClear={() => onChangeText('')}
      inputProps={{ value, onChangeText, placeholder: '请输入具体地址或门店名称' }}
      left={
        <>
          <BackButton onPress={goBack} />
          <TouchableOpacity
            style={styles.city}
            onPress={onCityPress}
            accessibilityLabel={`${cityName} 选择城市`}
          >
            <Text style={font.body}>{cityName}</Text>
            <Iconfont type="xia" size={12} color={colors.inkSoft} />
          </TouchableOpacity>
        </>
      }
    />
  );
}

const styles = createStyles({
  bar: { height: 56, flexShrink: 0, backgroundColor: colors.white },
  city: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 44, maxWidth: 100 },
});
