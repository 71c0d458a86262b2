/** A link as the page designer stores it. */
export interface DesignLink {
  type?: 'navigateBack';
  /** A path of the page designer, "comp" for a widget of the same page, or "coupons" for claiming a coupon. */
  page?: string;
  /** The query string of a path, the key of the widget, or the ID of the coupon. */
  query?: string;
  userDefined?: boolean;
}

/** A campaign page, in the format of the server. */
export interface DesignPageRecord {
  id: number;
  name: string;
  /** JSON of the widgets, or of a category page. */
  data: string;
  /** JSON of the share settings. */
  ext?: string;
  posterId?: number;
}

/** The older style format: groups of properties with strings such as "14px". */
export type StyleGroups = { key: string; items: { key: string; value: string }[] }[];

/** A widget on a page, with its settings. `Content` is the type of `content.data`. */
export interface DesignWidgetRecord<Content = object> {
  /** Unique on the page. */
  key: string;
  /** The widget's name in `registry.ts`, without "design/". */
  component: string;
  content?: { data?: Content };
  style?: StyleGroups;
  /** Style of the box around the widget. Its lengths aren't scaled to the window. */
  __styles?: Record<string, string | number>;
  /** Shows the widget without a box around it. */
  noWrapContainer?: boolean;
}

/** The contents of a page: a list of widgets. A category page has a single record instead. */
export type Layout = DesignWidgetRecord[] | (DesignWidgetRecord & { categories?: unknown });

/** The props of every widget. Links and the enclosing page are available from `useWidgetHost()`. */
export interface WidgetProps<WidgetRecord = DesignWidgetRecord> {
  designContext: WidgetRecord;
}
