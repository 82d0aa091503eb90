/** What a workbook's sheets say, row by row. */
globalThis.readWorkbook = (file) => {
  const { SheetNames, Sheets, Workbook } = XLSX.read(file, { dense: true });
  return SheetNames.filter((_, at) => !Workbook?.Sheets?.[at]?.Hidden).map((name) => ({
    name,
    rows: XLSX.utils.sheet_to_json(Sheets[name], { header: 1, raw: false, blankrows: true }),
  }));
};
