/** Colours that are the same in light and dark. Code outside of `makeStyles` may import them. */
export const always = {
  /** Behind white texts and signs. */
  filled: '#3375FE',
  /** Texts and signs on what is filled, and on pictures and films. */
  onFilled: '#FFFFFF',
  /** Behind pictures and films. */
  behindMedia: '#000000',
  /** Over a picture that words stand on. */
  veil: '#000000B3',
  /** Over the page under a dialog, and over the edges of a film below its controls. */
  shade: '#0000008A',
  /** Behind the sign that plays a film. */
  playButton: '#0000004D',
  /** The part of a film that has been played. */
  played: '#F44336',
  toast: '#000000CC',
  shadow: '#00000033',
  /** Around the toolbar of the editor. */
  faintShadow: '#0000000D',
  /** Behind the number of things that are new, or a dot in its place. */
  badge: '#D32F2F',
  /** Marks what must be filled in. */
  required: '#F76532',
  /** The word that was searched for, where it was found. */
  found: '#FFA300',
  /** The arrow of what unfolds, and the cross of what closes. */
  faintSign: '#979797',
  /** Around a person's picture. */
  ring: '#E6E6E6',
  /** The dialog that downloads an update. */
  download: { text: '#888888', missing: '#B2B2B2', loaded: '#3263FF' },
  /** The second value in a chart. The first has the accent colour. */
  secondBar: '#2F9E44',
  accent: '#4886FF',
  itemMainThemeColor: '#4986FF',
  secondaryVariant: '#3375FE',
};

/** Written as #RRGGBBAA. Grey texts have a contrast of at least 4.5 to 1 on pages and cards. */
export const lightColors = {
  ...always,
  page: '#FFFFFF',
  surface: '#FFFFFF',
  bar: '#FFFFFF',
  barIcon: '#646567',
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
  /** Over a card or row while a finger is on it, and over the middle of a wheel. */
  touched: '#0000000D',
  /** Behind what is set off from the page or card around it, such as a message. */
  inset: '#00000007',
  searchField: '#EDEDED',
  /** The line of a slider, and a switch that is off. */
  track: '#C6C9CE',
  /** Around the app in a browser's wide window, and around slides. */
  backdrop: '#E9EBEF',
  /** Around a button that isn't filled. */
  outline: '#3F77E6',
  wheelText: '#000046',
  /** Entries of a calendar that don't wait for the user. */
  tinted: '#CFDFFF',
  /** Behind an active tool of the editor, the mark of a transferred approval, and the picture of a list's card. */
  softTint: '#ECF1FE',
  /** Behind the picture of a list that quotes other lists. */
  quotingTint: '#FFF2E4',
  /** The lines and dots that lead from one step or entry to the next. */
  thread: '#D5E3FF',
  /** Behind a tool of the editor that is open, or a value in it. */
  openTool: '#ECECEE',
  onTinted: always.secondaryVariant,
  /** For texts that tell a state. The background is only for tags. */
  tones: {
    good: { color: '#237804', backgroundColor: '#EBF5E5' },
    warning: { color: '#995C00', backgroundColor: '#FFF3DB' },
    bad: { color: '#C9191A', backgroundColor: '#FBE8E8' },
    quiet: { color: '#666666', backgroundColor: '#F0F0F0' },
    ended: { color: '#000000', backgroundColor: '#E1E1E1' },
  },
};

export type Colors = typeof lightColors;
export type Tone = keyof Colors['tones'];

/** In the dark, blue texts and signs have that contrast too. */
export const darkColors: Colors = {
  ...always,
  filled: '#2B6CF5',
  secondaryVariant: '#7FA9FF',
  page: '#000000',
  surface: '#202124',
  bar: '#000000',
  barIcon: '#FFFFFF',
  divider: '#363636',
  onSurface: '#FFFFFF',
  snackBar: '#121212',
  itemTitleColor: '#FFFFFF',
  itemSubTitleColor: '#FFFFFFA6',
  faint: '#FFFFFF85',
  itemBorderLineColor: '#404040',
  // Black would not be visible on a black page.
  itemThickDividerLineColor: '#202124',
  touched: '#FFFFFF14',
  inset: '#FFFFFF0D',
  searchField: '#202124',
  track: '#5A5B5F',
  backdrop: '#1A1A1A',
  outline: '#7FA9FF',
  wheelText: '#FFFFFF',
  tinted: '#1A2A4A',
  softTint: '#1A2A4A',
  quotingTint: '#40310F',
  thread: '#2A3B5E',
  openTool: '#3A3B3F',
  onTinted: '#8DB2FF',
  tones: {
    good: { color: '#8FD36B', backgroundColor: '#1F3A13' },
    warning: { color: '#F2B544', backgroundColor: '#40310F' },
    bad: { color: '#FF9C99', backgroundColor: '#4A1F1E' },
    quiet: { color: '#B3B3B3', backgroundColor: '#202124' },
    ended: { color: '#FFFFFF', backgroundColor: '#3A3A3C' },
  },
};
