const colours = ['#4886ff', '#00a38d', '#e8743b', '#8a63d2', '#d6497a', '#2f9e44', '#c98a00', '#3577a8'];

/** Portraits in plain shapes. */
const avatar = (seed: number) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">
<rect width="96" height="96" fill="${colours[seed % colours.length]}"/>
<circle cx="48" cy="38" r="17" fill="#fff" opacity=".92"/><path d="M14 96a34 34 0 0 1 68 0z" fill="#fff" opacity=".92"/></svg>`;

/** Draws the picture of an address: "/pictures/avatar/1001.svg". */
export function picture(path: string): string {
  return avatar(Number(/(\d+)\.svg$/.exec(path)?.[1]));
}
