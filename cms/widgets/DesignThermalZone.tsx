import { getScale } from 'app/components/style/windowSize';
import { CmsImage } from 'cms/CmsImage';
import { type HotArea, HotAreas } from 'cms/HotAreas';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { View } from 'react-native';

type ThermalZoneRecord = DesignWidgetRecord<{ src?: string; height?: number; coordinates?: HotArea[] }>;

/** An image with linked areas. */
export default function DesignThermalZone({ designContext: { content } }: WidgetProps<ThermalZoneRecord>) {
  const { src, height = 0, coordinates } = content?.data ?? {};
  return (
    <View>
      <CmsImage src={src} style={{ width: '100%', height: height * getScale() }} />
      <HotAreas areas={coordinates} />
    </View>
  );
}
