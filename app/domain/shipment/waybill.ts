/** The maker's own people bring the goods: there is no number to show or to copy. */
export const hasTrackingNumber = (shipmentSerialNo?: string): shipmentSerialNo is string =>
  !!shipmentSerialNo && shipmentSerialNo !== '9999';

/** The maker's own logistics have a remark in place of a way. */
export const isManufacturerLogistics = (shipmentCorpCode?: string) => shipmentCorpCode === 'QVXX';
