/** Gives up on an exchange of which nothing was heard for so many milliseconds: its signal then aborts. */
export function startIdleTimeout(milliseconds: number) {
  const abort = new AbortController();
  const giveUp = () => abort.abort();
  let timer = setTimeout(giveUp, milliseconds);
  return {
    signal: abort.signal,
    giveUp,
    /** Something was heard. */
    renew(): void {
      clearTimeout(timer);
      timer = setTimeout(giveUp, milliseconds);
    },
    end: (): void => clearTimeout(timer),
  };
}
