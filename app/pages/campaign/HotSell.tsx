import { Screen } from 'app/components/screen/Screen';
import { DesignView } from 'cms/DesignView';

/** The CMS page with the best-selling items. */
export default function HotSell() {
  return (
    <Screen headerTitle="热销榜">
      <DesignView path="/hotSellContent" useScrollView />
    </Screen>
  );
}
