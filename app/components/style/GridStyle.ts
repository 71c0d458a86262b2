import { createStyles } from './createStyles';

/** Flexbox helpers for rows and columns. Combine them with your own styles. */
export const GridStyle = createStyles({
  row: { display: 'flex', flexWrap: 'wrap', flexDirection: 'row' },
  columnCenter: { display: 'flex', flexDirection: 'column', alignItems: 'center' },
  rowCenter: { display: 'flex', flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  alignStart: { alignItems: 'flex-start' },
  alignEnd: { alignItems: 'flex-end' },
  alignCenter: { alignItems: 'center' },
  alignBaseline: { alignItems: 'baseline' },
  justifyBetween: { justifyContent: 'space-between' },
  justifyAround: { justifyContent: 'space-around' },
  justifyCenter: { justifyContent: 'center' },
  justifyStart: { justifyContent: 'flex-start' },
  justifyEnd: { justifyContent: 'flex-end' },
  textLeft: { textAlign: 'left' },
  textCenter: { textAlign: 'center' },
  textRight: { textAlign: 'right' },
  /** Gives all columns of a row the same width. */
  col: { flexGrow: 1, flexShrink: 0, flexBasis: 0 },
  colAuto: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', marginLeft: 0, marginRight: 0 },
});
