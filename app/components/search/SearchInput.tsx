import { Iconfont, type IconfontProps } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale, scaleText, usePlaceholderScale } from 'app/components/kit/textScale';
import { useLocalInputValue } from 'app/components/kit/useLocalInputValue';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { fontFamily } from 'app/components/style/fontFamily';
import { colors, theme } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  Animated,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSlideIn } from './useSlideIn';

/** The methods of a search box's `ref`. */
export interface SearchInputHandle {
  /** Slides the box in from the right, if `slideAnimation` is set. */
  slideEnter: () => void;
  /** Hides the box immediately, if `slideAnimation` is set. */
  slideLeave: () => void;
  blur: () => void;
}

interface TappableText {
  /** By default the keyword that the server suggests. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  value?: undefined;
}

type SearchInputProps = {
  ref?: Ref<SearchInputHandle>;
  iconLeft?: boolean;
  iconRight?: boolean;
  iconLeftProps?: Partial<IconfontProps>;
  iconRightProps?: Partial<IconfontProps>;
  onClear?: () => void;
  /** Shown on the left and right of the box. */
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  wrapStyle?: StyleProp<ViewStyle>;
  /** Hides the box until `slideEnter` is called. */
  slideAnimation?: boolean;
} & ({ isText?: false; inputProps?: TextInputProps } | { isText: true; inputProps?: TappableText });

/** A search box. With `isText` it only looks like one, and a tap calls `onPress`, for example to open the search. */
export function SearchInput(props: SearchInputProps) {
  const { ref, iconLeft = false, iconRight = true, onClear, left, right, slideAnimation = false } = props;
  const field = useRef<TextInput>(null);
  const slide = useSlideIn(slideAnimation);
  useImperativeHandle(
    ref,
    () => ({ slideEnter: slide.enter, slideLeave: slide.leave, blur: () => field.current?.blur() }),
    [slide],
  );
  return (
    <FixedTextScale>
      <View style={[styles.row, props.wrapStyle]}>
        {left}
        <Animated.View style={[styles.box, slide.style, props.style]}>
          {iconLeft && <SearchIcon style={styles.iconLeft} {...props.iconLeftProps} />}
          {props.isText ? (
            <SuggestedKeyword {...props.inputProps} />
          ) : (
            <SearchField ref={field} {...props.inputProps} />
          )}
          {!!props.inputProps?.value && (
            <TouchableOpacity style={styles.clear} hitSlop={12} onPress={onClear} accessibilityLabel="清除">
              <Iconfont type="ic-delete-all" size={18} color={colors.inkOff} />
            </TouchableOpacity>
          )}
          {iconRight && <SearchIcon {...props.iconRightProps} />}
        </Animated.View>
        {right}
      </View>
    </FixedTextScale>
  );
}

const SearchIcon = (props: Partial<IconfontProps>) => (
  <Iconfont type="sousuokuang_sousuo-" size="xxs" color={colors.inkFaint} {...props} />
);

function SuggestedKeyword({ text, textStyle, onPress, style }: TappableText) {
  const preWord = useAppState(({ system }) => system['app.pre.word'].value?.preWord);
  return (
    <TouchableOpacity style={[styles.line, style]} hitSlop={6} onPress={onPress} accessibilityRole="search">
      <Text style={[styles.hotWord, textStyle]}>{text || preWord}</Text>
    </TouchableOpacity>
  );
}

function SearchField({ style, ...props }: TextInputProps & { ref: Ref<TextInput> }) {
  const localInput = useLocalInputValue(props.value, props.onChangeText);
  const hint = usePlaceholderScale(props);
  return (
    <TextInput
      allowFontScaling={false}
      placeholder="有问题？搜一下哦"
      placeholderTextColor={colors.inkFaint}
      selectionColor={colors.inkSoft}
      underlineColorAndroid="transparent"
      autoCapitalize="none"
      returnKeyLabel={props.returnKeyType === 'search' ? '搜索' : '前往'}
      onLayout={hint.onLayout}
      style={scaleText([styles.field, style], localInput.value ? 1 : hint.scale)}
      {...props}
      {...localInput}
    />
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', flexShrink: 1 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderRadius: theme.radius_xs,
    backgroundColor: colors.background,
  },
  iconLeft: { marginRight: 12 },
  line: { flex: 1, justifyContent: 'center', height: 32 },
  hotWord: { ...font.body, color: colors.inkFaint },
  field: { ...font.body, flex: 1, height: 32, padding: 0, fontFamily },
  clear: { alignItems: 'center', justifyContent: 'center', width: 20, height: 20 },
});
