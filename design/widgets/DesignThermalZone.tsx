import { getScale } from 'app/components/style/window';
import { DesignPicture } from 'design/DesignPicture';
import { type HotArea, HotAreas } from 'design/HotAreas';
import type { DesignWidgetRecord, WidgetProps } from 'design/records';
import { View } from 'react-native';

type ThermalZoneRecord = DesignWidgetRecord<{ src?: string; height?: number; coordinates?: HotArea[] }>;

/** One picture with places that lead somewhere. */
export default function DesignThermalZone({ designContext: { content } }: WidgetProps<ThermalZoneRecord>) {
  const { src, height = 0, coordinates } = content?.data ?? {};
  return (
    <View>
      <DesignPicture src={src} style={{ width: '100%', height: height * getScale() }} />
      <HotAreas areas={coordinates} />
    </View>
  );
}
