import closed from './closed.page.js';

export type PageLook = { isDark: boolean; fontSize: number };

/** Gives a page that is open another look. */
export const lookScript = ({ isDark, fontSize }: PageLook): string =>
  `document.documentElement.className = '${isDark ? 'dark' : ''}';
  document.documentElement.style.fontSize = '${fontSize}px';`;

/** A text for a script, which it cannot end. */
export const quote = (text: string): string => JSON.stringify(text).replace(/</g, '\\u003c');

type Parts = {
  look: PageLook;
  styles: string;
  scripts: string[];
  /** Runs once the body is there. */
  start: string;
  body?: string;
  /** What may be loaded, and from where: the parts of a content policy. */
  sources: string;
};

/**
 * A page for what others made. Behind its own scripts stands a policy: from there on no script runs that came with what it
 * shows, and nothing loads that `sources` doesn't name.
 */
export const closedPage = ({ look, styles, scripts, start, body = '', sources }: Parts): string => `<!doctype html>
<html lang="zh">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,user-scalable=no">
<meta name="referrer" content="no-referrer">
<style>${styles}</style>
${[lookScript(look), closed, ...scripts].map((script) => `<script>${script}</script>`).join('')}
<script>addEventListener('DOMContentLoaded', () => { ${start} });</script>
<meta http-equiv="Content-Security-Policy" content="${policy}${sources}">
</head>
<body>${body}</body>
</html>`;

/** The app's own calls arrive by `eval` in browsers; only code that runs already can use it. */
const policy = `default-src 'none'; script-src 'unsafe-eval'; style-src 'unsafe-inline'; form-action 'none'; `;
