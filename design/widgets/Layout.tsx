import { useDesignInputs } from 'design/DesignContext';
import type { WidgetProps } from 'design/records';
import { LayoutGrid, type LayoutRecord } from './LayoutGrid';

/** A grid of pictures, each a link. */
export default function Layout({ designContext }: WidgetProps<LayoutRecord>) {
  const { gotoPage } = useDesignInputs();
  return <LayoutGrid record={designContext} onPress={({ link }) => gotoPage(link)} />;
}
