import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';

type TextRecord = DesignWidgetRecord<{ title?: string; url?: DesignLink }>;

/** A text, optionally with a link. */
export default function DesignText({ designContext: { content, style } }: WidgetProps<TextRecord>) {
  const { gotoPage } = useWidgetHost();
  const { title, url } = content?.data ?? {};
  const text = (
    <Text numberOfLines={0} style={getStyles(style, ['title'])}>
      {title || '请输入一段文字'}
    </Text>
  );
  const margin = getStyles(style, ['margin']);
  if (!url?.page) return <View style={margin}>{text}</View>;
  return (
    <TouchableOpacity style={margin} onPress={() => gotoPage(url)}>
      {text}
    </TouchableOpacity>
  );
}
