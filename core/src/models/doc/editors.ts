import { id, int, list, model, text } from '~/core/src/models/model';

/** A colleague who can be named as an editor of a manuscript. */
export class Editor extends model('Editor', { id: id(), alias: text() }) {}

export class EditorList extends model('EditorList', { data: list(Editor).required, count: int() }) {}
