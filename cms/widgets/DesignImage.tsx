import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getScale, getWindowWidth } from 'app/components/style/windowSize';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';

type ImageRecord = DesignWidgetRecord<{ src?: string; height?: number; url?: DesignLink }>;

/** A linked image that fills the window's width, except for its margins. */
export default function DesignImage({ designContext: { content, style } }: WidgetProps<ImageRecord>) {
  const { gotoPage } = useWidgetHost();
  const { src, height = 0, url } = content?.data ?? {};
  const box = getStyles(style, ['img', 'margin']);
  const width = getWindowWidth() - Number(box.marginLeft ?? 0) - Number(box.marginRight ?? 0);
  return (
    <TouchableOpacity style={[box, styles.box]} onPress={() => gotoPage(url)}>
      {src && (
        <Image.AutoHeight
          source={{ uri: src }}
          width={width}
          height={height * getScale()}
          resizeMode="cover"
          style={{ width }}
        />
      )}
    </TouchableOpacity>
  );
}

const styles = createStyles({ box: { overflow: 'hidden', borderRadius: 0 } });
