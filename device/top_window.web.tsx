/** A browser has one window: what is drawn last lies on top. */
export { Fragment as TopWindow } from 'react';
