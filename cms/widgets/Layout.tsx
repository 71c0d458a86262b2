import type { WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { LayoutGrid, type LayoutRecord } from './LayoutGrid';

/** A grid of linked images. */
export default function Layout({ designContext }: WidgetProps<LayoutRecord>) {
  const { gotoPage } = useWidgetHost();
  return <LayoutGrid record={designContext} onPress={({ link }) => gotoPage(link)} />;
}
