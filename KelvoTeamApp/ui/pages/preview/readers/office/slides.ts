import zip from 'jszip/dist/jszip.min.js';
import pptx from 'pptx-preview/dist/pptx-preview.umd.js';
import type { Reader } from './office_page';
import script from './slides.page.js';

export const reader: Reader = {
  scripts: [zip, pptx, script],
  draw: 'drawSlides',
  styles: '.pptx-preview-wrapper { background: #e9ebef !important; }',
  sources: 'img-src data: blob:; media-src data: blob:; font-src data:',
};
