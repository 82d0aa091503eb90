import { id, int, list, model, text } from '~/core/src/models/model';

/** A colleague who can be named as a manuscript's process editor. */
export class ProcessEditor extends model('ProcessEditor', { id: id(), alias: text() }) {}

export class ProcessEditorModel extends model('ProcessEditorModel', {
  data: list(ProcessEditor).required,
  count: int(),
}) {}
