import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CmsImage } from 'cms/CmsImage';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';

type NavigationBarRecord = DesignWidgetRecord<{
  items?: { text?: string; src?: string; url?: DesignLink }[];
  /** Puts the icon next to its label instead of above it. */
  lateralSwitch?: boolean;
}>;

const ICON = 32;
const SIDE_ICON = 18.5;

/** Linked icons with labels, four in a row. */
export default function DesignNavigationBar({ designContext }: WidgetProps<NavigationBarRecord>) {
  const { gotoPage } = useWidgetHost();
  const { content, style } = designContext;
  const { items = [], lateralSwitch = false } = content?.data ?? {};
  const { backgroundColor = colors.white, ...label } = getStyles(style, ['title']);
  const side = lateralSwitch ? SIDE_ICON : ICON;
  return (
    <View style={[styles.bar, { backgroundColor }, getStyles(style, ['margin'])]}>
      {items.map(({ text, src = '', url }, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have no ID
          key={index}
          style={[styles.entry, lateralSwitch && styles.sideways]}
          onPress={() => gotoPage(url)}
        >
          <CmsImage
            src={src}
            resizeMode="cover"
            isNoDefault
            style={{ width: side, height: side, borderRadius: src.endsWith('gif') ? 0 : side / 2 }}
          />
          <Text style={[styles.label, label]}>{text}</Text>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = createStyles({
  bar: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: '25%', alignItems: 'center', gap: space.md, paddingVertical: 15 },
  label: { ...font.small, flexShrink: 1 },
  sideways: { flexDirection: 'row', justifyContent: 'center', gap: space.xs },
});
