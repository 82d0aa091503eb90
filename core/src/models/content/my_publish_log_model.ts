import { id, int, list, model, text } from '~/core/src/models/model';

/** One category on the way to a published item. */
export class Path extends model('Path', { id: id(), alias: text() }) {}

/** A release library that an item was published in. */
export class PublishLog extends model('PublishLog', {
  repositoryId: id('repository_id'),
  repositoryCatalog: text('repository_catalog'),
  repositoryAlias: text('repository_alias'),
  state: int(),
  path: list(Path).omitNull,
}) {}
