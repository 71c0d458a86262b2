import { navBarStyles } from 'app/components/kit/NavBar';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { Header } from 'app/components/screen/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useState } from 'react';
import { View } from 'react-native';
import { SearchInput } from './SearchInput';

interface HeaderButton {
  name: string;
  icon?: SvgType;
  nameColor?: string;
  handler: () => unknown;
}

export interface AntdSearchBarProps {
  title?: string;
  /** Called when the user presses the back button. Return true to go back, or a promise to go back when it resolves. */
  beforeBack?: () => boolean | Promise<unknown>;
  rightButtons?: readonly HeaderButton[];
  /** Adds a button that opens the search field. By default true. */
  searchable?: boolean;
  /** Always shows the search field instead of the title. The cancel button then calls `onCancel`. */
  forceSearch?: boolean;
  /** Initial text of the search field. */
  value?: string;
  placeholder?: string;
  /** Called with the text when the user searches, and with `''` when they clear or cancel the search. */
  onSearch?: (text: string) => void;
  /** Called with the text on every keystroke. */
  onValueChange?: (text: string) => void;
  onCancel?: () => void;
}

/** A screen's header that can turn into a search field. If there is nothing to search, use `Header`. */
export function AntdSearchBar({
  title,
  beforeBack,
  rightButtons = [],
  searchable = true,
  forceSearch = false,
  value = '',
  placeholder = '请输入关键字',
  onSearch,
  onValueChange,
  onCancel,
}: AntdSearchBarProps) {
  const navigation = useNavigation();
  const [isSearching, setIsSearching] = useState(forceSearch);
  const [text, setText] = useState(value);
  const change = (next: string) => {
    setText(next);
    onValueChange?.(next);
  };
  const clear = () => {
    change('');
    onSearch?.('');
  };
  const cancel = () => {
    if (forceSearch) return onCancel?.();
    setIsSearching(false);
    clear();
  };
  useBackHandler(isSearching && !forceSearch ? cancel : undefined);
  const goBack = async () => {
    const result = beforeBack?.();
    if (
      result === true ||
      (result instanceof Promise &&
        (await result.then(
          () => true,
          () => false,
        )))
    )
      navigation.goBack();
  };

  const buttons = rightButtons.map((button) => <BarButton key={button.name} {...button} />);
  if (!isSearching) {
    const search = searchable && (
      <BarButton name="" icon="icSearch" handler={() => setIsSearching(true)} label="搜索" />
    );
    return (
      <Header
        headerTitle={title}
        onGoBack={beforeBack && goBack}
        rightButton={
          <>
            {search}
            {buttons}
          </>
        }
      />
    );
  }
  return (
    <FixedTextScale>
      <View style={[navBarStyles.navbar, styles.searching]}>
        <SearchInput
          iconLeft
          iconRight={false}
          onClear={clear}
          inputProps={{
            value: text,
            placeholder,
            autoFocus: true,
            returnKeyType: 'search',
            onChangeText: change,
            onSubmitEditing: () => onSearch?.(text),
          }}
        />
        {searchable && <BarButton name="取消" handler={cancel} />}
        {buttons}
      </View>
    </FixedTextScale>
  );
}

const BarButton = ({ name, icon, nameColor, handler, label }: HeaderButton & { label?: string }) => (
  <TouchableOpacity style={styles.button} hitSlop={space.sm} onPress={handler} accessibilityLabel={label}>
    {icon && <Svg type={icon} width={17} height={17} />}
    {name !== '' && <Text style={{ color: nameColor ?? colors.ink }}>{name}</Text>}
  </TouchableOpacity>
);

const styles = createStyles({
  searching: { paddingRight: space.sm },
  button: {
    minHeight: 44,
    paddingHorizontal: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
  },
});
