/** Colours that are the same in light and dark. */
const always = {
  /** Behind white texts and signs. */
  filled: '#3375FE',
  /** Texts on what is filled, and on pictures and films. */
  onFilled: '#FFFFFF',
  /** Behind pictures and films. */
  behindMedia: '#000000',
  /** Over a picture that words stand on. */
  veil: '#000000B3',
  accent: '#4886FF',
  itemMainThemeColor: '#4986FF',
  secondaryVariant: '#3375FE',
};

/** Written as #RRGGBBAA. Greys stand out by 4.5 to 1 at least. */
export const lightColors = {
  ...always,
  page: '#FFFFFF',
  surface: '#FFFFFF',
  bar: '#FFFFFF',
  barIcon: '#646567',
  error: '#DD4D4B',
  /** Words about what is wrong with something typed. */
  problem: '#C62828',
  divider: '#00000019',
  onSurface: '#000000',
  snackBar: '#000000',
  itemTitleColor: '#000000DD',
  /** Labels, dates, notes and signs. */
  itemSubTitleColor: '#00000099',
  /** Hints in empty fields, and what has no effect. */
  faint: '#0000008A',
  itemBorderLineColor: '#00000019',
  itemThickDividerLineColor: '#0000000C',
  /** Over a card or row while a finger is on it. */
  touched: '#0000000D',
  /** Entries of a calendar that don't wait for the user. */
  tinted: '#CFDFFF',
  /** The lines and dots that lead from one step or entry to the next. */
  thread: '#D5E3FF',
  /** Behind words that must not be missed. */
  urgent: '#FDECEC',
  /** Behind a tool of the editor that is open, or a value in it. */
  openTool: '#ECECEE',
  onTinted: always.secondaryVariant,
};

export type Colors = typeof lightColors;

/** Here all texts and signs do, from cards too. */
export const darkColors: Colors = {
  ...always,
  filled: '#2B6CF5',
  secondaryVariant: '#7FA9FF',
  page: '#000000',
  surface: '#202124',
  bar: '#000000',
  barIcon: '#FFFFFF',
  error: '#F5827D',
  problem: '#FF8A80',
  divider: '#363636',
  onSurface: '#FFFFFF',
  snackBar: '#121212',
  itemTitleColor: '#FFFFFF',
  itemSubTitleColor: '#FFFFFFA6',
  faint: '#FFFFFF85',
  itemBorderLineColor: '#404040',
  itemThickDividerLineColor: '#000000',
  touched: '#FFFFFF14',
  tinted: '#1A2A4A',
  thread: '#2A3B5E',
  urgent: '#4A1F1E',
  openTool: '#3A3B3F',
  onTinted: '#8DB2FF',
};
