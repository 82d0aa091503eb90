import { id, model, text } from '~/core/src/models/model';

/** A colleague who can be named as a manuscript's process editor. */
export class ProcessEditor extends model('ProcessEditor', { id: id(), alias: text() }) {}
