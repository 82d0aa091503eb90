/** A browser does not know its user: it asks. */
export const checkPerson = async (reason: string): Promise<'passed' | 'failed' | 'none'> =>
  window.confirm(reason) ? 'passed' : 'failed';
