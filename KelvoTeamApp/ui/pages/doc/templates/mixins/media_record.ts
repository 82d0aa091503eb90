import type { DocData } from '~/core/src/models/content/doc_data';
import { Data } from '~/core/src/models/content/my_file_list_model';
import { parseJson } from '~/core/src/models/json';
import { isObject, type JsonObject } from '~/core/src/models/model';

/** A picture or film in the JSON of a manuscript: all keys of `Data`, and any others that were stored. */
export type MediaRecord = JsonObject;

const empty = new Data().toJson();

export const addressOf = ({ url }: MediaRecord): string => (typeof url === 'string' ? url : '');

function read(text: string | null): unknown {
  try {
    return text ? parseJson(text) : undefined;
  } catch {
    return undefined;
  }
}

/** The pictures or the film of a stored manuscript. Manuscripts from the web console (`docSource` 1) have them in another field. */
export function storedMedia(manuscript: DocData | undefined): MediaRecord[] {
  if (!manuscript) return [];
  const { docSource, payloadHtml, payload } = manuscript;
  const stored = [read(docSource === 1 ? payloadHtml : payload)].flat();
  return stored
    .filter(isObject)
    .map((record) => ({ ...empty, ...record }))
    .filter(addressOf);
}
