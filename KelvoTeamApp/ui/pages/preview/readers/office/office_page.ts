import { lightColors } from '~/core/src/theme/colors';
import { closedPage, type PageLook } from '~/core/src/ui/article/closed_page';
import file from './file.page.js';

/** What draws one kind of office file. */
export type Reader = {
  scripts: string[];
  /** The function that draws a file's bytes into the page's body. */
  draw: string;
  styles: string;
  sources: string;
};

/** The page that an office file is drawn in. Nothing that came with the file runs, and nothing loads from elsewhere. */
export const officePage = ({ scripts, draw, styles, sources }: Reader, look: PageLook): string =>
  closedPage({
    look,
    styles: `html { background: ${lightColors.page}; } body { margin: 0; } ${styles}`,
    scripts: [file, ...scripts],
    start: `showFile(${draw})`,
    sources,
  });
