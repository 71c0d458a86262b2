import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getWindowWidth } from 'app/components/style/window';
import { useWidgetHost } from 'cms/DesignContext';
import { DesignPicture } from 'cms/DesignPicture';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { View } from 'react-native';

interface LinkedPicture {
  proportion?: number;
  src?: string;
  url?: DesignLink;
}

type MultipleImageRecord = DesignWidgetRecord<{
  items?: LinkedPicture[];
  /** False puts the pictures side by side. */
  changeSwitch?: boolean;
  /** What the pictures' proportions are shares of, side by side. */
  proportionBase?: number;
}>;

const LOWEST = 200;
const whole = (length: unknown) => Number.parseInt(String(length ?? 0), 10) || 0;

/** Linked pictures, one below the other or side by side. */
export default function DesignMultipleImage({ designContext }: WidgetProps<MultipleImageRecord>) {
  const { gotoPage } = useWidgetHost();
  const { content, style } = designContext;
  const { items = [], changeSwitch = true, proportionBase } = content?.data ?? {};
  const padding = getStyles(style, ['padding']);
  const { height, borderRadius } = getStyles(style, ['img']);
  const width = getWindowWidth() - whole(padding.paddingLeft) - whole(padding.paddingRight);
  const stripHeight = whole(height) - whole(padding.paddingTop) - whole(padding.paddingBottom);
  const base = proportionBase || items.reduce((sum, { proportion = 1 }) => sum + proportion, 0);
  const corners = { borderRadius: whole(borderRadius) };

  return (
    <View style={[padding, styles.box, !changeSwitch && styles.strip]}>
      {items.map(({ proportion = 1, src, url }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a picture has no other name than its place
        <TouchableOpacity key={place} onPress={() => gotoPage(url)}>
          {changeSwitch ? (
            <Image.AutoHeight
              source={{ uri: src }}
              width={width}
              resizeMode="cover"
              style={[corners, { width, minHeight: LOWEST }]}
            />
          ) : (
            <DesignPicture
              src={src}
              style={[corners, { width: (width * proportion) / base, height: stripHeight }]}
            />
          )}
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = createStyles({
  box: { borderRadius: 0 },
  strip: { flexDirection: 'row' },
});
