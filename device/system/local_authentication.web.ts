/** Browsers have no such check here; a question takes its place. */
export const checkPerson = async (reason: string): Promise<'passed' | 'failed' | 'none'> =>
  window.confirm(reason) ? 'passed' : 'failed';
