import closed from './closed.page.js';

export type PageLook = { isDark: boolean; fontSize: number };

/** The script that changes the look of an open page. */
export const lookScript = ({ isDark, fontSize }: PageLook): string =>
  `document.documentElement.className = '${isDark ? 'dark' : ''}';
  document.documentElement.style.fontSize = '${fontSize}px';`;

/** A string literal for an inline script. "<" is escaped: "</script>" in the text would end the script. */
export const quote = (text: string): string => JSON.stringify(text).replace(/</g, '\\u003c');

type Parts = {
  look: PageLook;
  styles: string;
  scripts: string[];
  /** Runs when the body is loaded. */
  start: string;
  body?: string;
  /** The directives of the content security policy for what may be loaded. */
  sources: string;
};

/**
 * A page for content from others. The content security policy stands after the page's own scripts: it blocks all scripts
 * of the content, and all loading that `sources` doesn't allow.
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

/** In browsers, the app calls the page with `eval`. Only scripts that are already running can use it. */
const policy = `default-src 'none'; script-src 'unsafe-eval'; style-src 'unsafe-inline'; form-action 'none'; `;
