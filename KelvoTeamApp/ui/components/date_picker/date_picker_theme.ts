/** Sizes and colours of the date pickers, the same in light and in dark mode. */
export const DateTimePickerTheme = {
  backgroundColor: '#FFFFFF',
  pickerHeight: 210,
  titleHeight: 44,
  itemHeight: 36,
  itemTextStyle: { color: '#000046', fontSize: 16 },
};
