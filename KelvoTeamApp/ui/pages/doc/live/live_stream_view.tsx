import { useState } from 'react';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { DocService } from '~/core/src/services/ui/doc_service';
import { S } from '~/core/src/texts/l10n';
import { BorderButton } from '~/core/src/ui/taps/buttons';
import { useAction } from '~/core/src/ui/taps/use_action';
import { Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { DocRow, required, useDocLine } from '../templates/mixins/doc_line';
import type { Broadcast } from './use_broadcast';

type LiveStreams = ReturnType<typeof useLiveStreams>;

/** The addresses to which the broadcast is sent and from which it is watched. The platform assigns them; the user may edit them. */
export function useLiveStreams(written: Broadcast | undefined) {
  const push = useDocLine(written?.push_url, undefined, required('直播推流地址不能为空'));
  const pull = useDocLine(written?.pull_url, undefined, required('直播拉流地址不能为空'));
  const [isFetched, setFetched] = useState(Boolean(written?.push_url || written?.pull_url));
  return {
    push,
    pull,
    isFetched,
    lines: isFetched ? [push, pull] : [],
    async getStream() {
      const { ok, data } = await DocService.getStream();
      if (!ok) return customTextSnackBar(S.operateFailed);
      push.change(data.pushUrl ?? '');
      pull.change(data.pullUrl ?? '');
      setFetched(true);
    },
  };
}

export function LiveStreamView({ streams }: { streams: LiveStreams }) {
  const fetch = useAction(streams.getStream);
  if (!streams.isFetched)
    return (
      <Section title={S.liveStream}>
        <BorderButton text="获取直播流" width={120} onPressed={fetch} />
      </Section>
    );
  const field = { inputMode: 'url', autoCapitalize: 'none', autoCorrect: false } as const;
  return (
    <>
      <DocRow title="直播推流" line={streams.push} placeholder="填充直播推流地址" {...field} />
      <DocRow title="直播拉流" line={streams.pull} placeholder="填充直播拉流地址" {...field} />
    </>
  );
}
