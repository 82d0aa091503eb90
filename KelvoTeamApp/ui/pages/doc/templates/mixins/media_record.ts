import type { DocData } from '~/core/src/models/content/doc_data';
import { Data } from '~/core/src/models/content/my_file_list_model';
import { parseJson } from '~/core/src/models/json';
import { isObject, type JsonObject } from '~/core/src/models/model';

/** A picture or film as a manuscript holds it: all keys of `Data`, and what else was stored with it. */
export type MediaRecord = JsonObject;

const unknown = new Data().toJson();
const recordOf = (stored: JsonObject): MediaRecord => ({ ...unknown, ...stored });

export const addressOf = ({ url }: MediaRecord): string => (typeof url === 'string' ? url : '');

function read(text: string | null): unknown {
  try {
    return text ? parseJson(text) : undefined;
  } catch {
    return undefined;
  }
}

/** The pictures or the film of a stored manuscript. What was written in the web console stands elsewhere. */
export function storedMedia(manuscript: DocData | undefined): MediaRecord[] {
  if (!manuscript) return [];
  const { docSource, payloadHtml, payload } = manuscript;
  const stored = [read(docSource === 1 ? payloadHtml : payload)].flat();
  return stored.filter(isObject).map(recordOf).filter(addressOf);
}
