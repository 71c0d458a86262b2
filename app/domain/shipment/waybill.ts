/** Returns false if the brand delivers the goods itself, because then there is no tracking number to show. */
export const hasTrackingNumber = (shipmentSerialNo?: string): shipmentSerialNo is string =>
  !!shipmentSerialNo && shipmentSerialNo !== '9999';

/** The brand's own logistics have a remark instead of a tracking history. */
export const isBrandLogistics = (shipmentCorpCode?: string) => shipmentCorpCode === 'QVXX';
