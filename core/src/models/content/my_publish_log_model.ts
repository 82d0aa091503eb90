import { id, int, list, model, text } from '~/core/src/models/model';

/** One category in the path of a published item. */
export class Path extends model('Path', { id: id(), alias: text() }) {}

/** A release library in which an item was published. */
export class PublishLog extends model('PublishLog', {
  repositoryId: id('repository_id'),
  repositoryCatalog: text('repository_catalog'),
  repositoryAlias: text('repository_alias'),
  state: int(),
  path: list(Path).omitNull,
}) {}
