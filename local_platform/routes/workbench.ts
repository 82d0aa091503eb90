import { type Endpoint, endpoint } from '../endpoint';
import { addressOf } from '../newsroom/addresses';

export const workbench = {
  /** The address of the platform's statistics page. */
  'GET mp/statistics': endpoint({}, () => addressOf('vindrelh5/statistics.html')),
} satisfies Record<string, Endpoint>;
