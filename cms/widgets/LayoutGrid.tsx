import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { getScale } from 'app/components/style/windowSize';
import { CmsImage } from 'cms/CmsImage';
import type { DesignLink, DesignWidgetRecord } from 'cms/records';
import { View } from 'react-native';

export interface GridImage {
  src?: string;
  /** A label for screen readers. */
  name?: string;
  link?: DesignLink;
}

interface GridLine<Cell> {
  /** The relative sizes of the images in this row or column, such as "1:1:2". */
  proportion?: string;
  images?: Cell[];
}

export interface LayoutRecord<Cell = GridImage> extends DesignWidgetRecord {
  /** Height of the grid in a window 375 wide. It is scaled to the actual width. */
  height?: number;
  /** "x": the children are rows; "y": the children are columns. */
  structure?: 'x' | 'y';
  data?: { proportion?: string; children?: GridLine<Cell>[] };
}

interface LayoutGridProps<Cell> {
  record: LayoutRecord<Cell>;
  onPress: (image: Cell) => unknown;
}

const parseShares = (proportion = '') => proportion.split(':').filter(Boolean).map(Number);
const sum = (shares: number[]) => shares.reduce((all, share) => all + share, 0);

/** Images in rows or columns, with the proportions that the operators have set. */
export function LayoutGrid<Cell extends GridImage>({ record, onPress }: LayoutGridProps<Cell>) {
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
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no ID
            key={line}
            style={{ flex: lines[line], flexDirection: isInRows ? 'row' : 'column' }}
          >
            {images.map((image, index) => (
              <TouchableOpacity
                // biome-ignore lint/suspicious/noArrayIndexKey: images have no ID
                key={index}
                style={{ flex: getShare(index) }}
                accessibilityLabel={image.name || '活动'}
                onPress={() => onPress(image)}
              >
                <CmsImage
                  src={image.src}
                  // Request the image by its height alone, so that it loads without waiting for the cell's width.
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
