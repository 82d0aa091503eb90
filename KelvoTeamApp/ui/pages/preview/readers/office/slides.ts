import zip from 'jszip/dist/jszip.min.js';
import pptx from 'pptx-preview/dist/pptx-preview.umd.js';
import { lightColors } from '~/core/src/theme/colors';
import type { Reader } from './office_page';
import script from './slides.page.js';

export const reader: Reader = {
  scripts: [zip, pptx, script],
  draw: 'drawSlides',
  styles: `.pptx-preview-wrapper { background: ${lightColors.backdrop} !important; }`,
  sources: 'img-src data: blob:; media-src data: blob:; font-src data:',
};
