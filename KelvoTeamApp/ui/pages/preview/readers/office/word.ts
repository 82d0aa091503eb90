import docx from 'docx-preview/dist/docx-preview.min.js';
import zip from 'jszip/dist/jszip.min.js';
import type { Reader } from './office_page';
import script from './word.page.js';

export const reader: Reader = {
  scripts: [zip, docx, script],
  draw: 'drawWord',
  styles: `
section.docx { box-sizing: border-box; max-width: 100%; padding: 20px 16px !important; overflow-x: auto; }
section.docx img, section.docx svg { max-width: 100%; }
section.docx table { max-width: 100%; }`,
  sources: 'img-src data:; font-src data:',
};
