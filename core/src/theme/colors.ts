/** Colours that are the same in light and dark. */
const always = {
  /** Behind white texts and signs. */
  filled: '#3375FE',
  accent: '#4886FF',
  itemMainThemeColor: '#4986FF',
  secondaryVariant: '#3375FE',
};

/** Written as #RRGGBBAA. */
export const lightColors = {
  ...always,
  page: '#FFFFFF',
  surface: '#FFFFFF',
  bar: '#FFFFFF',
  barIcon: '#646567',
  icon: '#00000099',
  error: '#DD4D4B',
  /** Words about what is wrong with something typed. */
  problem: '#C62828',
  divider: '#00000019',
  onSurface: '#000000',
  snackBar: '#000000',
  dialogText: '#00000099',
  itemTitleColor: '#000000DD',
  itemSubTitleColor: '#00000099',
  itemContentColor: '#00000060',
  itemHintColor: '#00000061',
  itemBorderLineColor: '#00000019',
  itemThickDividerLineColor: '#0000000C',
  /** Over a card or row while a finger is on it. */
  touched: '#0000000D',
  /** Entries of a calendar that don't wait for the user. */
  tinted: '#CFDFFF',
  onTinted: always.secondaryVariant,
  /** Notes, and signs and hints that only accompany. */
  quiet: '#00000080',
  faint: '#00000061',
};

export type Colors = typeof lightColors;

/** Texts and signs stand out by 4.5 to 1 at least, from cards too. */
export const darkColors: Colors = {
  ...always,
  filled: '#2B6CF5',
  secondaryVariant: '#7FA9FF',
  page: '#000000',
  surface: '#202124',
  bar: '#000000',
  barIcon: '#FFFFFF',
  icon: '#9A9DA2',
  error: '#F5827D',
  problem: '#FF8A80',
  divider: '#363636',
  onSurface: '#FFFFFF',
  snackBar: '#121212',
  dialogText: '#FFFFFF',
  itemTitleColor: '#FFFFFF',
  itemSubTitleColor: '#FFFFFF',
  itemContentColor: '#FFFFFF',
  itemHintColor: '#FFFFFF',
  itemBorderLineColor: '#404040',
  itemThickDividerLineColor: '#000000',
  touched: '#FFFFFF14',
  tinted: '#1A2A4A',
  onTinted: '#8DB2FF',
  quiet: '#FFFFFF99',
  faint: '#FFFFFF80',
};
