import { FoldView } from 'app/components/kit/FoldView';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { StyleProp, TextStyle } from 'react-native';

const LINE_HEIGHT = 18;

interface TextFoldProps {
  context?: string;
  /** How many lines to show when collapsed. */
  layer?: number;
  textStyle?: StyleProp<TextStyle>;
}

/** A text that the user can expand if it is long. */
export const TextFoldComponent = ({ context = '', layer = 3, textStyle }: TextFoldProps) => (
  <FoldView
    style={{ height: LINE_HEIGHT, marginBottom: 0 }}
    layer={layer}
    component={({ toggleVisible, visible }) => (
      <TouchableOpacity
        style={styles.toggle}
        hitSlop={space.sm}
        onPress={toggleVisible}
        accessibilityRole="button"
      >
        <Text style={styles.toggleText}>{visible ? '收起' : '展开'}</Text>
        <Iconfont type={visible ? 'ic-up' : 'ic-drop'} size={12} color={colors.accent} />
      </TouchableOpacity>
    )}
  >
    <Text numberOfLines={0} style={[styles.text, textStyle]}>
      {context.trim()}
    </Text>
  </FoldView>
);

const styles = createStyles({
  text: { ...font.small, width: '100%', lineHeight: LINE_HEIGHT },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingTop: space.xs },
  toggleText: { ...font.small, color: colors.accent },
});
