import { FullButton } from 'app/components/kit/FullButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { WebView } from 'app/components/kit/WebView';
import { copyText } from 'app/components/share/copyText';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { htmlToText } from 'app/core/html/htmlText';
import type { MaterialDetail } from 'app/domain/material';
import { useRef } from 'react';
import type { ScrollView as NativeScrollView } from 'react-native';
import { MaterialImageGrid } from './MaterialImageGrid';
import { MaterialVideo } from './MaterialVideo';
import { useDownloads } from './useDownloads';

const CONTENT_CSS = `
body { font-size: 12px; line-height: 18px; color: ${colors.inkSoft}; }
p { margin: 0; }
img { width: 100%; }`;

export function MaterialContent({ material }: { material: MaterialDetail }) {
  const { id, title, advertise, listArrayMainImage = [], video } = material;
  const downloads = useDownloads(id);
  const imageUrls = [...new Set(listArrayMainImage.map(({ value }) => value))];
  const text = htmlToText(advertise);
  const scroller = useRef<NativeScrollView>(null);
  return (
    <>
      <Text numberOfLines={10} style={styles.title}>
        {title}
      </Text>
      <ScrollView
        ref={scroller}
        scrollsChildToFocus={false}
        style={styles.scroller}
        contentContainerStyle={styles.content}
      >
        {text.trim() !== '' && (
          <TouchableOpacity style={styles.copy} hitSlop={space.sm} onPress={() => copyText(text, '已复制')}>
            <Svg type="infoCopy" width={16} height={16} />
            <Text style={font.small}>复制文案</Text>
          </TouchableOpacity>
        )}
        {!!advertise && <WebView Html={advertise} css={CONTENT_CSS} wrapStyle={styles.text} />}
        {imageUrls.length > 0 && (
          <MaterialImageGrid material={material} urls={imageUrls} downloads={downloads} />
        )}
        {!!video && (
          <MaterialVideo
            video={video}
            downloads={downloads}
            onResize={() => scroller.current?.scrollToEnd()}
          />
        )}
      </ScrollView>
      {imageUrls.length > 0 && (
        <FullButton
          text="全部下载"
          onPress={() => downloads.downloadAll(video ? [...imageUrls, video] : imageUrls)}
        />
      )}
    </>
  );
}

const styles = createStyles({
  title: { ...font.title, paddingVertical: space.md, paddingHorizontal: 20 },
  scroller: { flex: 1 },
  content: { gap: space.md, paddingBottom: space.md },
  copy: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.xs,
    height: 28,
    marginLeft: 20,
    paddingHorizontal: space.md,
    borderRadius: 14,
    ...getBorderStyle('', colors.outline),
  },
  text: { marginHorizontal: 20 },
});
