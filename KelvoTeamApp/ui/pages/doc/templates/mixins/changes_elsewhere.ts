import { useRef, useState } from 'react';
import type { DocData } from '~/core/src/models/content/doc_data';
import { writeJson } from '~/core/src/models/json';
import { customTextSnackBar } from '~/core/src/router/overlay';
import type { Here } from '~/core/src/router/router';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { showSureOrCancelDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { sendChange } from '~/core/src/ui/taps/send_change';
import type { Loaded } from './loaded_manuscript';

/** What a save replaces. */
type Content = { [Name in 'alias' | 'payload' | 'payloadHtml' | 'brief']?: unknown };

const readStored = ({ hashid }: DocData) => MyContentService.previewDocData({ hashid }, { live: true });

/**
 * Notices if a manuscript was changed on another device or by a colleague: the platform then has a content that this page has
 * neither read nor sent. `hasBrief`: the page saves a description, too.
 */
export function useChangesElsewhere({ manuscript, known: before }: Loaded, hasBrief: boolean) {
  const textOf = ({ alias, payload, payloadHtml, brief }: Content) =>
    writeJson([alias, payload, payloadHtml, hasBrief && (brief || '')]);
  const [known] = useState(() => new Set(before ?? (manuscript && [textOf(manuscript)])));
  /** Resolves when `known` has what the platform made of the last save: it may alter the HTML. */
  const afterSave = useRef<Promise<unknown>>(undefined);
  const learn = (content: Content) => void known.add(textOf(content));

  return {
    /** Remembers a content of this page. Call it before a save is sent, because the reply may get lost. */
    learn,
    /** Remembers what the platform has stored after a save. */
    learnStored(doc: DocData): void {
      afterSave.current = readStored(doc).then(({ ok, data }) => ok && learn(data));
    },
    /** Resolves to true if nobody has changed the manuscript elsewhere, or if the user wants to replace what they wrote. */
    async mayReplace(doc: DocData, name: string, isStillHere: Here): Promise<boolean> {
      const { ok, data } = await sendChange({
        name,
        send: async () => ({ ...(await readStored(doc)), mayBeDone: false }), // it only reads
        tell: (reply) => (reply.ok ? undefined : S.submitFail),
        say: (message) => customTextSnackBar(message, 3000),
        isStillHere,
      });
      if (!ok || known.has(textOf(data))) return ok;
      await afterSave.current;
      if (known.has(textOf(data))) return true;
      return (await showSureOrCancelDialog('稿件已在别处修改，保存会覆盖那些修改。仍要保存吗？')) === true;
    },
    /** For a page that opens again after the session or the app has ended. Only the latest: each has the whole text. */
    known: () => [...known].slice(-10),
  };
}
