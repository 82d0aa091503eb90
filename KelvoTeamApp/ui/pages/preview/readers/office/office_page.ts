import { lightColors } from '~/core/src/theme/colors';
import { closedPage, type PageLook } from '~/core/src/ui/article/closed_page';
import file from './file.page.js';

/** What a page needs to render one kind of office file. */
export type Reader = {
  scripts: string[];
  /** The name of the function that renders a file into the body. Its parameter is an ArrayBuffer. */
  draw: string;
  styles: string;
  /** Parts of the content policy, as in `closedPage`. */
  sources: string;
};

/** The HTML page for an office file. Scripts in the file don't run, and nothing is loaded from other addresses. */
export const officePage = ({ scripts, draw, styles, sources }: Reader, look: PageLook): string =>
  closedPage({
    look,
    styles: `html { background: ${lightColors.page}; } body { margin: 0; } ${styles}`,
    scripts: [file, ...scripts],
    start: `showFile(${draw})`,
    sources,
  });
