/*
 * Describes the content that operators set for the tabs widget: the tabs with their products or
 * linked areas, and a style record for each part. Nearly everything is optional, so the components
 * supply fallbacks.
 */
import type { Id } from 'app/core/id';
import type { SizedImage } from 'cms/FullWidthImage';
import type { HotArea } from 'cms/HotAreas';
import type { DesignLink } from 'cms/records';
import type { StyleV2 } from 'cms/styles';

export interface RichTabGoods {
  id: Id;
  goodsCover?: string;
  goodsName?: string;
  /** In yuan, as the operators have typed it. */
  goodsPrice?: string | number;
  goodsDesc?: string;
}

export interface RichTab {
  /**
   * Identifies the tab in the selection state and as React key, so it must be unique within its
   * row.
   */
  key: string;
  images?: { defaultImage?: SizedImage; activeImage?: SizedImage };
  /**
   * Tabs of the second row. Children of these children aren't rendered.
   */
  children?: RichTab[];
  /** "contentHotArea" shows an image with linked areas. Any other value shows products. */
  contentType?: 'contentHotArea' | string;
  contentHotArea?: { image?: SizedImage; coordinates?: HotArea[] };
  contentGoodsList?: RichTabGoods[];
}

/**
 * Style values and cover data share one object, so the same record goes to `getStyleV2` and
 * supplies the image and link.
 */
export type CoverStyle = StyleV2 & { coverImage?: SizedImage; link?: DesignLink };

export interface RichTabsContent {
  containerStyle?: StyleV2;
  coverStyle?: CoverStyle;
  tabContainerStyle?: StyleV2;
  tabListStyle?: StyleV2;
  tabSubListStyle?: StyleV2;
  tabContentStyle?: StyleV2;
  goodsStyle?: StyleV2;
  hotAreaStyle?: StyleV2;
  items?: RichTab[];
}
