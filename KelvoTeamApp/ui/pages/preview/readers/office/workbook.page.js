/** Dates like "11/5/24" or "Tuesday, November 05, 2024": their cells use the date format of the system, not one of their own. */
const SYSTEM_DATE = /^\d+\/\d+\/\d\d(?!\d)|^[A-Z][a-z]+day, [A-Z][a-z]+ \d+, \d{4}/;

/** Returns the names of the visible sheets, and the texts of their cells by row. */
self.readWorkbook = (file) => {
  const { SheetNames, Sheets, Workbook } = XLSX.read(file, { dense: true });
  const era = { date1904: Workbook?.WBProps?.date1904 };
  for (const name of SheetNames)
    for (const row of Sheets[name]['!data'] ?? [])
      for (const cell of row ?? [])
        if (cell?.t === 'n') cell.w = cell.w?.replace(SYSTEM_DATE, () => XLSX.SSF.format('yyyy/m/d', cell.v, era));
  return SheetNames.filter((_, at) => !Workbook?.Sheets?.[at]?.Hidden).map((name) => ({
    name,
    rows: XLSX.utils.sheet_to_json(Sheets[name], { header: 1, raw: false, blankrows: true }),
  }));
};
