import { parseObject } from '~/core/src/models/json';
import { isObject, type JsonObject } from '~/core/src/models/model';

/** What the automatic check has found: sensitive words, and the addresses of pictures, films and sounds. */
export type Findings = Record<'words' | 'images' | 'videos' | 'audios', string[]>;

const fields = ['title', 'sub_title', 'style', 'summary', 'keywords', 'payload'];
const wordKinds = ['terrorism', 'porn', 'political', 'promotion', 'disgusting', 'other'];

const unique = (values: string[]) => [...new Set(values)];
const textsOf = (list: unknown) => (Array.isArray(list) ? list.map(String) : []);

function wordsIn({ result }: JsonObject): string[] {
  return isObject(result) ? wordKinds.flatMap((kind) => textsOf(result[kind])) : [];
}

/** Reads the result of the automatic check. One that can't be read counts as not failed. */
export function readCheck(text: string | null | undefined): { failed: boolean; findings?: Findings } {
  const result = parseObject(text);
  if (!result || result['succ'] === true) return { failed: false };
  const found = isObject(result['msg']) ? result['msg'] : {};
  const items = fields.flatMap((field) => found[field]).filter(isObject);
  const of = (catalog: string) => items.filter((item) => item['catalog'] === catalog);
  const addresses = (catalog: string) => of(catalog).map(({ url }) => String(url ?? ''));
  const findings = {
    words: unique(of('text').flatMap(wordsIn)),
    images: unique(addresses('image')),
    videos: addresses('video'),
    audios: addresses('audio'),
  };
  const hasContent = [found['payload'] ?? found['style']].flat().some(isObject);
  const hasFound = Object.values(findings).some((list) => list.length > 0);
  return hasContent || hasFound ? { failed: true, findings } : { failed: true };
}
