// Draws the two icon fonts and their table of names from assets/sources/icons. After a change there: node tools/icons.mjs
// Most icons come from Font Awesome Free (https://fontawesome.com), CC BY 4.0, some of them combined.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

/** The icons of one font: each is a file "code-name.svg" with a single path on a canvas of 512. */
const iconsOf = (font) =>
  readdirSync(`assets/sources/icons/${font}`)
    .sort()
    .map((file) => {
      const [, code, name] = /^(\w+)-(\w+)\.svg$/.exec(file);
      const [, path] = / d="([^"]+)"/.exec(readFileSync(`assets/sources/icons/${font}/${file}`, 'utf8'));
      return { code, name, path, font };
    });

/** In a font the y axis points up, and the upper edge is 448 above the baseline. */
const glyph = ({ code, name, path }) =>
  `<glyph glyph-name="${name}" unicode="&#x${code};" horiz-adv-x="512" d="${svgpath(path).scale(1, -1).translate(0, 448).round(1)}"/>`;

const fonts = ['regular', 'solid'].map(iconsOf);
for (const icons of fonts) {
  const name = `icons_${icons[0].font}`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${name}" horiz-adv-x="512">
    <font-face font-family="${name}" units-per-em="512" ascent="448" descent="-64"/>${icons.map(glyph).join('')}</font></defs></svg>`;
  const copyright = 'Signs from Font Awesome Free (https://fontawesome.com), CC BY 4.0, some of them combined';
  writeFileSync(`assets/${name}.ttf`, svg2ttf(svg, { copyright, ts: 0 }).buffer);
}

const rows = fonts
  .flat()
  .map(({ code, name, font }) => `  ${name}: { fontFamily: 'icons_${font}', text: '\\u${code}' },\n`);
writeFileSync(
  'core/src/generated/icons.ts',
  `// Written by tools/icons.mjs.\n/** The signs of the icon fonts by name. */\nexport const icons = {\n${rows.join('')}} as const;\n`,
);
