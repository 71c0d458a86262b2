/** A link as the page designer keeps it. */
export interface DesignLink {
  type?: 'navigateBack';
  /** A designer page, "comp" for a widget of the same page, or "coupons" for a coupon to claim. */
  page?: string;
  /** The target's query text; the key of the widget; the id of the coupon. */
  query?: string;
  userDefined?: boolean;
}

/** A page as its operators laid it out. */
export interface DesignPageRecord {
  id: number;
  name: string;
  /** JSON text of the widgets, or of a category page. */
  data: string;
  /** JSON text of the share settings. */
  ext?: string;
  posterId?: number;
}

/** The older style format: groups of properties with texts such as "14px". */
export type StyleGroups = { key: string; items: { key: string; value: string }[] }[];

/** One widget of a page. `Content` is what the widget keeps under `content.data`. */
export interface DesignWidgetRecord<Content = object> {
  /** Unique on the page. */
  key: string;
  /** The widget's name in the registry, without "cms/". */
  component: string;
  content?: { data?: Content };
  style?: StyleGroups;
  /** The style of the box around the widget. */
  __styles?: Record<string, string | number>;
  /** The widget stands on the page without a box. */
  noWrapContainer?: boolean;
}

/** A list of widgets, or the record of a category page. */
export type Layout = DesignWidgetRecord[] | (DesignWidgetRecord & { categories?: unknown });

/** What every widget is given; the rest of the page it asks for with `useWidgetHost`. */
export interface WidgetProps<WidgetRecord = DesignWidgetRecord> {
  designContext: WidgetRecord;
}
