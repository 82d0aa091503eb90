import { type Endpoint, endpoint } from '../endpoint';
import { addressOf } from '../newsroom/addresses';

/** The applications and their numbers. */
export const workbench = {
  /** The page with the platform's own statistics. */
  'GET mp/statistics': endpoint({}, () => addressOf('vindrelh5/statistics.html')),
} satisfies Record<string, Endpoint>;
