import { id, int, list, model, text } from '~/core/src/models/model';

/** A colleague who can be named as a manuscript's responsible editor. */
export class ResponsibleEditor extends model('ResponsibleEditor', { id: id(), alias: text() }) {}

export class ResponsibleEditorModel extends model('ResponsibleEditorModel', {
  data: list(ResponsibleEditor).required,
  count: int(),
}) {}
