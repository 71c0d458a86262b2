import { Arrow } from 'app/components/kit/Arrow';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';

type TitleRecord = DesignWidgetRecord<{ title?: string; moreSwitch?: boolean; url?: DesignLink }>;

const HEIGHT = 41;

/** The heading of a section, optionally with a link. */
export default function DesignTitle({ designContext: { content, style } }: WidgetProps<TitleRecord>) {
  const { gotoPage } = useWidgetHost();
  const { title = '', moreSwitch, url } = content?.data ?? {};
  const { backgroundColor, ...titleStyle } = getStyles(style, ['title']);
  return (
    <OptionalTouchable
      style={[
        styles.bar,
        getStyles(style, ['margin']),
        { height: Number(titleStyle.lineHeight) || HEIGHT, backgroundColor },
      ]}
      onPress={url && (() => gotoPage(url))}
    >
      <Text style={[font.title, styles.title, titleStyle]}>{title}</Text>
      {moreSwitch && (
        <>
          <Text style={font.note}>更多</Text>
          <Arrow />
        </>
      )}
    </OptionalTouchable>
  );
}

const styles = createStyles({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingHorizontal: space.md },
  title: { flex: 1 },
});
