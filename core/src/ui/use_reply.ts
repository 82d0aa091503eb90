import { useEffect, useEffectEvent, useState } from 'react';
import type { Call, Params, Reply } from '~/core/src/networking/base_api';

/** The answer to what a page asks once, when it opens; undefined until it has come. */
export function useReply<T>(load: Call<T>, params?: Params): Reply<T> | undefined {
  const [reply, setReply] = useState<Reply<T>>();
  const ask = useEffectEvent(() => void load(params).then(setReply));
  useEffect(() => ask(), []);
  return reply;
}
