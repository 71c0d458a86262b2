import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { getScale } from 'app/components/style/windowSize';
import { CmsImage } from 'cms/CmsImage';
import type { DesignLink, DesignWidgetRecord } from 'cms/records';
import { View } from 'react-native';

export interface GridImage {
  src?: string;
  /** What the picture says, for those who don't see it. */
  name?: string;
  link?: DesignLink;
}

interface GridLine<Picture> {
  /** The shares of its pictures, such as "1:1:2". */
  proportion?: string;
  images?: Picture[];
}

export interface LayoutRecord<Picture = GridImage> extends DesignWidgetRecord {
  /** In the designer's units. */
  height?: number;
  /** "x": rows one below the other; "y": columns side by side. */
  structure?: 'x' | 'y';
  data?: { proportion?: string; children?: GridLine<Picture>[] };
}

interface LayoutGridProps<Picture> {
  record: LayoutRecord<Picture>;
  onPress: (image: Picture) => unknown;
}

const parseShares = (proportion = '') => proportion.split(':').filter(Boolean).map(Number);
const sum = (shares: number[]) => shares.reduce((all, share) => all + share, 0);

/** Pictures in rows or columns of given proportions. */
export function LayoutGrid<Picture extends GridImage>({ record, onPress }: LayoutGridProps<Picture>) {
  const { height = 0, structure = 'x', data = {} } = record;
  const isInRows = structure === 'x';
  const gridHeight = height * getScale();
  const lines = parseShares(data.proportion);
  if (lines.length === 0) return null;
  return (
    <View style={{ height: gridHeight, flexDirection: isInRows ? 'column' : 'row' }}>
      {data.children?.map(({ proportion, images = [] }, line) => {
        const shares = parseShares(proportion);
        const getShare = (index: number) => shares[index] || 1;
        const rowHeight = (gridHeight / sum(lines)) * lines[line];
        const getHeight = (index: number) =>
          isInRows
            ? rowHeight
            : (gridHeight / sum(images.map((_, other) => getShare(other)))) * getShare(index);
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a line has no other name than its place
            key={line}
            style={{ flex: lines[line], flexDirection: isInRows ? 'row' : 'column' }}
          >
            {images.map((image, index) => (
              <TouchableOpacity
                // biome-ignore lint/suspicious/noArrayIndexKey: nor has a picture
                key={index}
                style={{ flex: getShare(index) }}
                accessibilityLabel={image.name || '活动'}
                onPress={() => onPress(image)}
              >
                <CmsImage
                  src={image.src}
                  // Asked for by its height alone, it needn't be measured first.
                  width={0}
                  style={{ width: '100%', height: getHeight(index) }}
                />
              </TouchableOpacity>
            ))}
          </View>
        );
      })}
    </View>
  );
}
