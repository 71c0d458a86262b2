import { WebView } from 'app/components/kit/WebView';
import { openPageLink } from 'app/components/links/openPageLink';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';

type RichTextRecord = DesignWidgetRecord<{ html?: string }>;

const createCss = (color = 'inherit', backgroundColor = 'transparent') => `
body { color: ${color}; background-color: ${backgroundColor}; line-height: 1.5; }
p, ul { margin: 0; }
ol { margin-block: 0; padding-inline-start: 40px; }`;

const isColor = (value: unknown): value is string =>
  typeof value === 'string' && /^[#\w(),.% ]+$/.test(value);

/** HTML that the operators have written, with their colors and links. */
export default function DesignRichText({ designContext: { content, style } }: WidgetProps<RichTextRecord>) {
  const navigation = useNavigation();
  const { gotoPage } = useWidgetHost();
  const { color, backgroundColor, ...box } = getStyles(style, ['title']);
  const { marginTop, marginRight, marginBottom, marginLeft } = getStyles(style, ['margin']);
  const outerPadding = {
    paddingTop: marginTop,
    paddingRight: marginRight,
    paddingBottom: marginBottom,
    paddingLeft: marginLeft,
  };
  /** Paths such as "/pages/goods" belong to the page designer. `gotoPage` converts them to paths in the app. */
  const follow = (href: string) => {
    if (!href.startsWith('/')) return openPageLink(href, navigation);
    const [page, query = ''] = href.split('?');
    return gotoPage({ page, query });
  };
  return (
    <View style={outerPadding}>
      <View style={[box, { backgroundColor, minHeight: 40 }]}>
        <WebView
          Html={content?.data?.html ?? ''}
          css={createCss(
            isColor(color) ? color : undefined,
            isColor(backgroundColor) ? backgroundColor : undefined,
          )}
          onLink={follow}
        />
      </View>
    </View>
  );
}
