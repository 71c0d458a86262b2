import { getScale } from 'app/components/style/windowSize';
import { parseDate } from 'app/core/format/date';
import { runAt } from 'app/core/runAt';
import { getSystemTime } from 'app/services/system';
import { CmsImage } from 'cms/CmsImage';
import { ImageLink } from 'cms/ImageLink';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

interface SecondFloorRecord extends DesignWidgetRecord {
  /** The period in which the image is a link. */
  range?: [start?: string, end?: string];
  openImg?: { src?: string };
  closeImg?: { src?: string };
  link?: DesignLink;
}

const HOUR = 3_600_000;
const toTimestamp = (text: string) => parseDate(text).getTime();

/**
 * An image with a link that is open only for a limited time. Before and after that, shows another image without a link.
 */
export default function SecondFloor({ designContext }: WidgetProps<SecondFloorRecord>) {
  const { range: [start = '', end = ''] = [], openImg, closeImg, link } = designContext;
  const isOpen = useIsOpen(start, end);
  if (!start || !end) return null;
  const style = { width: '100%', height: 200 * getScale() } as const;
  if (isOpen === undefined) return <View style={style} />;
  if (!isOpen) return <CmsImage src={closeImg?.src} style={style} />;
  return (
    <ImageLink link={link}>
      <CmsImage src={openImg?.src} style={style} />
    </ImageLink>
  );
}

/**
 * Returns whether the link is open by the server's clock, or undefined until that is known. Checks again at the start
 * and the end, and every hour until then, in case the device's clock is wrong.
 */
function useIsOpen(start: string, end: string): boolean | undefined {
  const [isOpen, setOpen] = useState<boolean>();
  useEffect(() => {
    if (!start || !end) return;
    let isUnmounted = false;
    let stop = () => {};
    const check = async () => {
      const now = await getSystemTime();
      if (isUnmounted) return;
      const [opensIn, closesIn] = [toTimestamp(start) - now, toTimestamp(end) - now];
      setOpen(opensIn <= 0 && closesIn >= 0);
      const change = opensIn > 0 ? opensIn : closesIn;
      if (change > 0) stop = runAt(Date.now() + Math.min(change + 1, HOUR), startCheck);
    };
    const startCheck = () => void check();
    startCheck();
    return () => {
      isUnmounted = true;
      stop();
    };
  }, [start, end]);
  return isOpen;
}
