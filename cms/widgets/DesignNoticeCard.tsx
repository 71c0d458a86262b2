import { Carousel } from 'app/components/kit/carousel/Carousel';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';

interface Headline {
  /** ID of the article. */
  id?: Id;
  name: string;
}

type NoticeCardRecord = DesignWidgetRecord<{
  title?: string;
  url?: DesignLink;
  items?: Headline[];
  interval?: number | string;
}>;

const HEIGHT = 40;

/** A bar with article headlines, shown one after the other. */
export default function DesignNoticeCard({
  designContext: { content, style },
}: WidgetProps<NoticeCardRecord>) {
  const { gotoPage } = useWidgetHost();
  const { title, url, items = [], interval } = content?.data ?? {};
  const open = ({ id }: Headline) => id && gotoPage({ page: '/pages/article/article', query: `id=${id}` });
  return (
    <View style={styles.bar}>
      <TouchableOpacity onPress={() => gotoPage(url)}>
        <Text style={[font.title, getStyles(style, ['title'])]}>{title}</Text>
      </TouchableOpacity>
      <Text style={styles.separator}>|</Text>
      <Carousel
        // Remount when the headlines change, so that the carousel starts with the first one.
        key={items.map(({ id, name }) => `${id} ${name}`).join()}
        vertical
        autoplay
        autoplayInterval={Number(interval) || undefined}
        infinite
        dots={false}
        dragging={false}
        style={styles.headlines}
      >
        {items.map((headline, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a headline can be in the list twice
          <TouchableOpacity key={index} style={styles.headline} onPress={() => open(headline)}>
            <Text style={[font.body, getStyles(style, ['message'])]}>{headline.name}</Text>
          </TouchableOpacity>
        ))}
      </Carousel>
    </View>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: HEIGHT,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
  separator: { ...font.small, color: colors.inkOff },
  headlines: { flex: 1, height: HEIGHT },
  headline: { height: HEIGHT, justifyContent: 'center' },
});
