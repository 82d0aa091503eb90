/** The charts that are shown, as the library that draws them calls them. The 3D in a name makes no difference. */
const KINDS = { barChart: 'bar', lineChart: 'line', areaChart: 'line', pieChart: 'pie', doughnutChart: 'pie' };
const kindOf = ({ localName }) => KINDS[localName.replace('3D', '')];

const childrenOf = (place, name) => [...place.querySelectorAll(`:scope > ${name}`)];
const settingOf = (place, name) => place.querySelector(`:scope > ${name}`)?.getAttribute('val');
const isSideways = (place) => Boolean(place.querySelector('barDir[val="bar"]'));
const isPercent = (axis) => Boolean(axis?.querySelector('numFmt[formatCode*="%"]'));
const percent = (value) => `${Number((value * 100).toFixed(2))}%`;

/** The texts of points, each in its place: the file leaves out empty points. */
function textsOf(place) {
  const texts = [];
  for (const point of place?.querySelectorAll('pt') ?? []) texts[point.getAttribute('idx')] = point.textContent.trim();
  return Array.from(texts, (text = '') => text);
}

const nameOf = (series) => series.querySelector('tx v')?.textContent;
const valuesOf = (series) =>
  textsOf(childrenOf(series, 'val')[0]).map((text) => (text && !Number.isNaN(Number(text)) ? Number(text) : null));

/** The text of a date in a format such as yyyy"年"m"月". The file has it as a number of days. */
function dateText(days, format) {
  const date = new Date(Math.round((days - 25569) * 86400) * 1000);
  const [y, m, d, h, n, s] = date.toISOString().split(/\D/);
  return format
    .replace(/(h[^a-z]*)m+/i, '$1nn') // minutes
    .replace(/"([^"]*)"|\\(.)|([ymdhns])\3*/gi, (part, quoted, escaped, unit) => {
      if (!unit) return quoted ?? escaped;
      const digits = { y, m, d, h, n, s }[unit.toLowerCase()];
      return part.length > 1 ? digits.slice(-part.length) : Number(digits);
    });
}

/** The format of the names along the axis, if they are dates. */
function dateFormatOf(plot) {
  const dates = plot.querySelector('ser > cat numCache');
  const own = plot.querySelector('catAx > numFmt[sourceLinked="0"], dateAx > numFmt[sourceLinked="0"]');
  const format = (own?.getAttribute('formatCode') ?? dates?.querySelector('formatCode')?.textContent ?? '')
    .replace(/;.*|\[[^\]]*\]| *AM\/PM/gi, '')
    .replace(/^m+\/d+\/y+|.*(mmm|ddd).*/i, 'yyyy/m/d'); // m/d/yyyy stands for the format of the system
  return dates && /[ymdhs]/i.test(format.replace(/"[^"]*"/g, '')) ? format : '';
}

/** The names of the points. With names of several levels, such as months and years, each level has its line. */
function namesOf(plot) {
  const format = dateFormatOf(plot);
  const firstDay = settingOf(plot.closest('chartSpace'), 'date1904') === '1' ? 1462 : 0;
  const place = plot.querySelector('ser > cat');
  const levels = place?.querySelector('lvl') ? [...place.querySelectorAll('lvl')] : [place];
  const [names, ...groups] = levels.map(textsOf);
  // The name of a group stands only at its first point.
  const groupAt = (at) => (group) => group.filter((name, start) => name && start <= at).pop();
  return names.map((name, at) =>
    format && name ? dateText(Number(name) + firstDay, format) : [name, ...groups.map(groupAt(at))].join('\n'),
  );
}

/** An element in the form in which the reader has it. */
function parsed(element) {
  const result = { attrs: {} };
  for (const { name, value } of element.attributes) result.attrs[name] = value;
  for (const child of element.children) result[child.nodeName] = parsed(child);
  return result;
}

/** Mixes a colour, which can be one of the theme. */
const mixed = (node, fill) => node.parseBarColors([{ 'c:spPr': { 'a:solidFill': fill } }])[0];

/** The colour of a series or of a point. If it has none, `index` chooses one of the theme. */
function colourOf(node, place, index) {
  const isLine = place?.parentNode.localName.startsWith('line');
  const look = place?.querySelector(':scope > spPr');
  const fill = look?.querySelector(
    isLine ? 'ln > solidFill' : 'spPr > solidFill, spPr > gradFill gs, noFill ~ ln > solidFill',
  );
  if (fill) return mixed(node, parsed(fill));
  if (!isLine && look?.querySelector('spPr > noFill')) return 'transparent'; // for example below floating bars
  const shade = index > 5 && { attrs: { val: 60000 } };
  return mixed(node, { 'a:schemeClr': { attrs: { val: `accent${(index % 6) + 1}` }, 'a:lumMod': shade } });
}

/** A pie, or rings around each other. */
const ringsOf = (node, chart, names, textStyle) =>
  childrenOf(chart, 'ser').map((series, ring, { length }) => {
    const hole = (settingOf(chart, 'holeSize') ?? 0) * 0.6;
    const width = (60 - hole) / length;
    return {
      type: 'pie',
      name: nameOf(series),
      radius: [`${hole + ring * width}%`, `${hole + (ring + 1) * width}%`],
      startAngle: 90 - (settingOf(chart, 'firstSliceAng') ?? 0),
      label: { ...textStyle, overflow: 'break' },
      data: valuesOf(series).map((value, at) => {
        const point = series.querySelector(`dPt > idx[val="${at}"]`)?.parentNode;
        return { value, name: names[at], itemStyle: { color: colourOf(node, point, at) } };
      }),
    };
  });

/** Bars, lines or areas. They can have a scale of their own, for example for a growth in percent. */
function seriesOf(node, chart, scales) {
  const grouping = settingOf(chart, 'grouping') ?? '';
  const isShare = grouping === 'percentStacked';
  const isArea = chart.localName.startsWith('area');
  const scale = scales.findIndex((axis) => chart.querySelector(`:scope > axId[val="${settingOf(axis, 'axId')}"]`));
  const all = childrenOf(chart, 'ser');
  const values = all.map(valuesOf);
  const totalAt = (at) => values.reduce((total, row) => total + Math.abs(row[at] ?? 0), 0);
  return all.map((series, row) => ({
    type: kindOf(chart),
    name: nameOf(series),
    data: values[row].map((value, at) => {
      if (value === null) return isArea ? 0 : null; // as in PowerPoint
      return isShare ? value / totalAt(at) : value;
    }),
    itemStyle: { color: colourOf(node, series, Number(settingOf(series, 'idx'))) },
    areaStyle: isArea ? {} : undefined,
    stack: grouping.endsWith('tacked') ? chart.localName + scale : undefined,
    tooltip: isShare || isPercent(scales[scale]) ? { valueFormatter: percent } : {},
    [isSideways(chart) ? 'xAxisIndex' : 'yAxisIndex']: Math.max(scale, 0),
  }));
}

/** The axes of bars, lines and areas, of which the longest series has `count` points. */
function axesOf(plot, names, count) {
  const category = {
    type: 'category',
    data: Array.from({ length: Math.max(count, names.length) }, (_, at) => names[at] ?? at + 1),
    inverse: Boolean(plot.querySelector('catAx orientation[val="maxMin"], dateAx orientation[val="maxMin"]')),
  };
  const scales = childrenOf(plot, 'valAx').map((axis) => ({
    type: 'value',
    axisLabel: isPercent(axis) ? { formatter: percent } : {},
  }));
  return isSideways(plot) ? { xAxis: scales, yAxis: category } : { xAxis: category, yAxis: scales };
}

/** Reads the XML of a chart. Returns what the library needs to draw it, or fails if it can't show the whole chart. */
self.chartOptions = (node, xml) => {
  const file = new DOMParser().parseFromString(xml, 'text/xml');
  const plot = file.querySelector('plotArea');
  const groups = childrenOf(plot, '*').filter(({ localName }) => localName.endsWith('Chart'));
  const kinds = groups.map(kindOf);
  const isRound = kinds.includes('pie');
  if (kinds.includes(undefined) || (isRound && kinds.length > 1)) throw new Error('an unknown kind of chart');

  const ink = file.querySelector('plotArea > * > txPr solidFill, legend > txPr solidFill, chartSpace > txPr solidFill');
  const textStyle = { color: mixed(node, ink ? parsed(ink) : { 'a:schemeClr': { attrs: { val: 'tx1' } } }) };
  const ground = file.querySelector('chartSpace > spPr > solidFill');

  const names = namesOf(plot);
  const scales = childrenOf(plot, 'valAx');
  const read = (group) => (isRound ? ringsOf(node, group, names, textStyle) : seriesOf(node, group, scales));
  const series = [].concat(...groups.map(read));
  const count = Math.max(0, ...series.map(({ data }) => data.length));
  if (count === 0) throw new Error('a chart without values');

  const title = file.querySelector('chart > title');
  const lines = [...(title?.querySelectorAll('tx p, tx v') ?? [])].map((line) => line.textContent.trim());
  // A title without a text stands for the name of the only series.
  const text = lines.join('\n') || (title && series.length === 1 ? series[0].name : '');
  return {
    animation: false,
    backgroundColor: ground ? mixed(node, parsed(ground)) : 'transparent',
    textStyle,
    title: { left: 'center', text, textStyle },
    tooltip: {},
    legend: { bottom: 'bottom', left: 'center', textStyle, show: !isRound }, // the names of a pie are beside it
    grid: { containLabel: true, left: 20, right: 20, top: text ? 40 : 20, bottom: 50 },
    series,
    ...(isRound ? {} : axesOf(plot, names, count)),
  };
};
