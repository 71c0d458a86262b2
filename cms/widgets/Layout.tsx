import { useWidgetHost } from 'cms/DesignContext';
import type { WidgetProps } from 'cms/records';
import { LayoutGrid, type LayoutRecord } from './LayoutGrid';

/** A grid of pictures, each a link. */
export default function Layout({ designContext }: WidgetProps<LayoutRecord>) {
  const { gotoPage } = useWidgetHost();
  return <LayoutGrid record={designContext} onPress={({ link }) => gotoPage(link)} />;
}
