const colours = ['#4886ff', '#00a38d', '#e8743b', '#8a63d2', '#d6497a', '#2f9e44', '#c98a00', '#3577a8'];
const skins = ['#fbd7b5', '#f3c49b', '#e8b48c'];
const hairs = ['#2b2321', '#40302a', '#1d2433', '#5b4334'];

const at = (list: string[], seed: number): string => list[seed % list.length] ?? '';
const svg = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`;

/** A portrait in plain shapes, with long hair or short. */
function avatar(seed: number): string {
  const hair = at(hairs, seed * 3);
  const back = seed % 2 === 0 ? '' : `<path d="M27 40a21 21 0 0 1 42 0v26H27z" fill="${hair}"/>`;
  return svg(
    96,
    96,
    `<rect width="96" height="96" fill="${at(colours, seed)}" opacity=".28"/>${back}
<path d="M16 96a32 27 0 0 1 64 0z" fill="${at(colours, seed)}"/><path d="M41 54h14v13a7 7 0 0 1-14 0z" fill="${at(skins, seed)}"/>
<circle cx="48" cy="42" r="17" fill="${at(skins, seed)}"/><path d="M30 42a18 19 0 0 1 36 0c-7-1-12-4-15-9-4 6-12 9-21 9z" fill="${hair}"/>`,
  );
}

/** The colours of the upper sky, the lower sky, the hills, the houses and the water. */
const palettes = [
  ['#8fc7ff', '#eaf5ff', '#a9c6b4', '#5d7c99', '#6fa9d6'],
  ['#ff9e7a', '#ffe3c2', '#c98f86', '#6d4f63', '#d98b7c'],
  ['#26345e', '#7b6a9a', '#3d4a72', '#1b2340', '#34507d'],
  ['#a8dcd1', '#f6fbe9', '#8fbf8a', '#4b7a62', '#7cc0b6'],
  ['#c9d2dc', '#f4f5f6', '#b3bcc4', '#77838f', '#a3b2bf'],
];

/** A view of the town by the river; each seed gives a different one. */
function scene(seed: number): string {
  let state = seed + 1;
  const next = (limit: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % limit;
  };
  next(1);
  const [high, low, hills, houses, water] = palettes[next(palettes.length)] as [string, string, string, string, string];
  const sun = `<circle cx="${80 + next(480)}" cy="${60 + next(110)}" r="${22 + next(20)}" fill="#fff" opacity=".75"/>`;
  const ridge = Array.from(
    { length: 5 },
    (_, index) => `S${index * 160 + 40} ${170 + next(90)} ${index * 160 + 120} ${200 + next(60)}`,
  );
  const skyline = Array.from({ length: 13 }, (_, index) => {
    const height = 40 + next(150);
    const x = index * 50 - next(14);
    const lights = Array.from({ length: Math.floor(height / 26) }, (_, floor) =>
      next(3)
        ? `<path d="M${x + 9} ${372 - height + floor * 24}h8m8 0h8" stroke="#ffe9a8" stroke-width="9" opacity=".8"/>`
        : '',
    );
    return `<path d="M${x} 360v-${height}h${40 + next(14)}v${height}z" fill="${houses}" opacity="${0.7 + next(3) / 10}"/>${lights.join('')}`;
  });
  const waves = Array.from({ length: 9 }, () => `M${next(600)} ${378 + next(90)}h${30 + next(90)}`);
  return svg(
    640,
    480,
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${high}"/><stop offset="1" stop-color="${low}"/></linearGradient>
<rect width="640" height="480" fill="url(#sky)"/>${sun}<path d="M0 230${ridge.join('')}L760 480H0z" fill="${hills}"/>${skyline.join('')}
<rect y="358" width="640" height="122" fill="${water}"/><path d="${waves.join('')}" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".45"/>`,
  );
}

const mouths = ['M30 58q18 16 36 0', 'M32 62h32', 'M32 66q16-14 32 0', 'M40 62a8 8 0 0 0 16 0 8 8 0 0 0-16 0'];

/** A round face, in one of several moods. */
const emoji = (seed: number): string =>
  svg(
    96,
    96,
    `<circle cx="48" cy="48" r="40" fill="#ffcf4d"/><circle cx="34" cy="42" r="5"/><circle cx="62" cy="42" r="5"/>
<path d="${at(mouths, seed)}" fill="none" stroke="#000" stroke-width="5" stroke-linecap="round"/>`,
  );

/** A small picture of an approval's printed form. */
const form = (seed: number): string =>
  svg(
    480,
    300,
    `<rect width="480" height="300" fill="#fff"/><text x="240" y="46" font-size="24" text-anchor="middle">稿件审批表</text>
<path d="M40 70h400v200H40zM40 110h400M40 150h400M40 190h400M160 70v120M300 70v40" fill="none" stroke="#999"/>
<g font-size="15" fill="#444"><text x="60" y="96">编号</text><text x="180" y="96">SP${seed}</text><text x="320" y="96">已审批</text><text x="60" y="136">标题</text><text x="60" y="176">发布到</text><text x="60" y="220">审批意见：同意发布。</text></g>`,
  );

/** A tall poster in one colour. */
const poster = (seed: number): string =>
  svg(
    375,
    667,
    `<linearGradient id="p" x2="0" y2="1"><stop stop-color="${at(colours, seed)}"/><stop offset="1" stop-color="#fff"/></linearGradient>
<rect width="375" height="667" fill="url(#p)"/><g fill="#fff"><rect x="62" y="170" width="250" height="330" rx="18" opacity=".85"/><circle cx="187" cy="120" r="34"/></g>
<path d="M90 220h190M90 260h150M90 300h190M90 340h120M90 380h170" stroke="${at(colours, seed)}" stroke-width="10" stroke-linecap="round" opacity=".4"/>`,
  );

const words = '地铁 夜市 体检 暴雨 古桥 图书馆 花期 公交 新能源 社区 高考 马拉松'.split(' ');
/** A word cloud. */
const cloud = (seed: number): string =>
  svg(
    600,
    300,
    words
      .map((word, index) => {
        const size = 20 + ((index * 7 + seed * 5) % 34);
        return `<text x="${70 + (index % 4) * 145}" y="${70 + Math.floor(index / 4) * 95}" font-size="${size}" text-anchor="middle" fill="${at(colours, index + seed)}">${word}</text>`;
      })
      .join(''),
  );

const drawings = { emoji, form, poster, cloud, avatar, list: avatar };

/** Draws the picture for an address such as "/pictures/avatar/1001.svg": the kind of picture, and its seed. */
export function picture(path: string): string {
  const seed = Number(/(\d+)\.svg$/.exec(path)?.[1] ?? 0);
  const drawing = Object.entries(drawings).find(([kind]) => path.includes(`/${kind}/`));
  return (drawing?.[1] ?? scene)(seed);
}
