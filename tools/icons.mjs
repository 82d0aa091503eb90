// Draws the two icon fonts and their table of names. After a change to the list below: node tools/icons.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

const require = createRequire(import.meta.url);
const drawings = require('@fortawesome/fontawesome-free/metadata/icon-families.json');

const tile = 'M80 16h96a64 64 0 0 1 64 64v96a64 64 0 0 1-64 64h-96a64 64 0 0 1-64-64v-96a64 64 0 0 1 64-64z';
const hole = 'M80 64a16 16 0 0 0-16 16v96a16 16 0 0 0 16 16h96a16 16 0 0 0 16-16v-96a16 16 0 0 0-16-16z';
/** A drawing and a small one set into it: what, how large, and where its middle lies on a canvas of 512. */
const inside = (frame, drawing, scale, x = 256, y = 256) => [[frame], [drawing, scale, x, y]];

/** Signs of our own, at their places in the regular font. */
const own = {
  subscriptions: [0xe901, 'regular/newspaper'],
  saveForm: [0xe905, 'regular/floppy-disk'],
  details: [0xe906, 'regular/file-lines'],
  favourite: [0xe907, 'regular/star'],
  submit: [0xe908, 'regular/paper-plane'],
  rename: [0xe909, 'solid/i-cursor'],
  delete: [0xe90a, 'regular/trash-can'],
  move: [0xe90b, inside('regular/folder', 'solid/arrow-right', 0.42, 256, 272)],
  edit: [0xe90c, 'regular/pen-to-square'],
  preview: [0xe90d, 'regular/eye'],
  removeFavourite: [0xe90e, inside('regular/star', 'solid/minus', 0.36, 256, 276)],
  copy: [0xe90f, 'regular/copy'],
  someUnread: [0xe910, 'regular/envelope'],
  deletePublished: [0xe911, 'regular/rectangle-xmark'],
  retract: [0xe912, 'solid/rotate-left'],
  allRead: [0xe913, 'regular/envelope-open'],
  show: [0xe914, 'regular/eye'],
  hide: [0xe915, 'regular/eye-slash'],
  newFolder: [0xe916, inside('regular/folder', 'solid/plus', 0.42, 256, 272)],
  publish: [0xe918, 'regular/paper-plane'],
  save: [0xe919, 'regular/floppy-disk'],
  bold: [0xe91a, 'solid/bold'],
  alignCenter: [0xe91b, 'solid/align-center'],
  alignJustify: [0xe91c, 'solid/align-justify'],
  italic: [0xe91d, 'solid/italic'],
  clearFormat: [0xe91e, 'solid/text-slash'],
  numberedList: [0xe91f, 'solid/list-ol'],
  underline: [0xe920, 'solid/underline'],
  outdent: [0xe921, 'solid/outdent'],
  indent: [0xe922, 'solid/indent'],
  alignRight: [0xe923, 'solid/align-right'],
  bulletedList: [0xe924, 'solid/list-ul'],
  alignLeft: [0xe925, 'solid/align-left'],
  redo: [0xe926, 'solid/arrow-rotate-right'],
  undo: [0xe927, 'solid/arrow-rotate-left'],
  format: [0xe928, 'solid/font'],
  align: [0xe929, 'solid/align-left'],
  heading1: [
    0xe92a,
    [
      ['solid/h', 0.8, 160, 256],
      ['solid/1', 0.5, 416, 333],
    ],
  ],
  assetLibrary: [0xe92b, 'regular/images'],
  heading2: [
    0xe92c,
    [
      ['solid/h', 0.8, 160, 256],
      ['solid/2', 0.5, 416, 333],
    ],
  ],
  heading3: [
    0xe92d,
    [
      ['solid/h', 0.8, 160, 256],
      ['solid/3', 0.5, 416, 333],
    ],
  ],
  album: [0xe92e, 'regular/image'],
  smaller: [
    0xe92f,
    [
      ['solid/a', 0.8, 170, 256],
      ['solid/minus', 0.4, 420, 140],
    ],
  ],
  larger: [
    0xe930,
    [
      ['solid/a', 0.8, 170, 256],
      ['solid/plus', 0.4, 420, 140],
    ],
  ],
  closeKeyboard: [
    0xe931,
    [
      ['regular/keyboard', 0.85, 256, 180],
      ['solid/chevron-down', 0.4, 256, 450],
    ],
  ],
  colour: [0xe932, 'solid/palette'],
  fontSize: [0xe933, 'solid/text-height'],
  dashboard: [0xe940, [0, 256].flatMap((x) => [0, 256].map((y) => [tile + hole, 1, 256 + x, 256 + y]))],
  info: [0xe941, inside('regular/circle', 'solid/info', 0.5)],
};

/** Signs that stand where Font Awesome has them. */
const standard = {
  calendar: 'regular/calendar-days',
  star: 'regular/star',
  bin: 'regular/trash-can',
  pen: 'regular/pen-to-square',
  disk: 'regular/floppy-disk',
  question: 'regular/circle-question',
  verified: 'regular/circle-check',
  description: 'regular/file-lines',
  contacts: 'regular/address-book',
  person: 'regular/user',
  envelope: 'regular/envelope',
  eye: 'regular/eye',
  eyeSlash: 'regular/eye-slash',
  circle: 'regular/circle',
  folder: 'regular/folder',
  image: 'regular/image',
  video: 'regular/circle-play',
  clock: 'regular/clock',
  send: 'regular/paper-plane',
  chevronLeft: 'solid/chevron-left',
  chevronRight: 'solid/chevron-right',
  chevronDown: 'solid/chevron-down',
  chevronUp: 'solid/chevron-up',
  arrowDown: 'solid/arrow-down',
  arrowRight: 'solid/arrow-right',
  dropDown: 'solid/caret-down',
  plus: 'solid/plus',
  close: 'solid/xmark',
  check: 'solid/check',
  circleCheck: 'solid/circle-check',
  circleFilled: 'solid/circle',
  clear: 'solid/circle-xmark',
  error: 'solid/circle-exclamation',
  refresh: 'solid/arrows-rotate',
  search: 'solid/magnifying-glass',
  filter: 'solid/filter',
  ellipsis: 'solid/ellipsis',
  ellipsisVertical: 'solid/ellipsis-vertical',
  cards: 'solid/table-cells-large',
  list: 'solid/table-list',
  lock: 'solid/lock',
  phone: 'solid/phone',
  mobile: 'solid/mobile-screen',
  people: 'solid/user-group',
  organisation: 'solid/sitemap',
  gears: 'solid/gears',
  qrCode: 'solid/qrcode',
  link: 'solid/link',
  web: 'solid/globe',
  play: 'solid/play',
  pause: 'solid/pause',
  fullScreen: 'solid/expand',
  exitFullScreen: 'solid/compress',
  download: 'solid/download',
  crop: 'solid/crop-simple',
  manuscript: 'solid/file-lines',
  atlas: 'solid/images',
  camera: 'solid/camera',
  film: 'solid/video',
  stamp: 'solid/stamp',
  comments: 'solid/comments',
  box: 'solid/box',
  server: 'solid/server',
  addressBook: 'solid/address-book',
};

/** The outline of a drawing, placed on a canvas of 512 whose upper edge lies 448 above the line of writing. */
function outline([drawing, scale = 1, x = 256, y = 256]) {
  if (drawing.startsWith('M')) return svgpath(drawing).translate(x - 256, y - 256);
  const svg = readFileSync(require.resolve(`@fortawesome/fontawesome-free/svgs/${drawing}.svg`), 'utf8');
  const width = Number(/viewBox="0 0 (\d+) 512"/.exec(svg)[1]);
  const fitting = scale * Math.min(1, 512 / width);
  return svgpath(/ d="([^"]+)"/.exec(svg)[1])
    .translate(-width / 2, -256)
    .scale(fitting)
    .translate(x, y);
}

/** The plus has the place of the letter first, its own one second. */
const point = ({ unicode, aliases }) =>
  Number.parseInt(unicode.length === 4 ? unicode : aliases.unicodes.primary[0], 16);

const glyphs = [
  ...Object.entries(own).map(([name, [point, drawing]]) => ({ name, point, font: 'icons_regular', drawing })),
  ...Object.entries(standard).map(([name, drawing]) => {
    const [style, of] = drawing.split('/');
    return { name, point: point(drawings[of]), font: `icons_${style}`, drawing };
  }),
];

for (const font of ['icons_regular', 'icons_solid']) {
  const drawn = glyphs
    .filter((glyph) => glyph.font === font)
    .map(({ name, point, drawing }) => {
      const parts = typeof drawing === 'string' ? [[drawing]] : drawing;
      const path = parts.map((part) => outline(part).scale(1, -1).translate(0, 448).round(1).toString()).join('');
      return `<glyph glyph-name="${name}" unicode="&#${point};" horiz-adv-x="512" d="${path}"/>`;
    });
  const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${font}" horiz-adv-x="512">
    <font-face font-family="${font}" units-per-em="512" ascent="448" descent="-64"/>${drawn.join('')}</font></defs></svg>`;
  const copyright = 'Signs from Font Awesome Free (https://fontawesome.com), CC BY 4.0, some of them combined';
  writeFileSync(`assets/${font}.ttf`, svg2ttf(svg, { copyright, ts: 0 }).buffer);
}

const rows = glyphs.map(
  ({ name, point, font }) => `  ${name}: { fontFamily: '${font}', text: '\\u${point.toString(16)}' },\n`,
);
writeFileSync(
  'core/src/generated/icons.ts',
  `// Written by tools/icons.mjs.\n/** The signs of the icon fonts by name. */\nexport const icons = {\n${rows.join('')}} as const;\n`,
);
