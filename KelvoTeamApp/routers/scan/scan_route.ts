import { page, value } from '~/core/src/services/ui/route_table';
import { empty } from '../empty';

export const scanRoutes = {
  '/scan-scanPage': page(empty),
  // What was scanned signs somebody in: it must not stand in an address.
  '/scan-scanLoginPage': page(empty, { result: value<string>() }),
};
