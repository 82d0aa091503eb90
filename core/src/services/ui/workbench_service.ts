import { text } from '~/core/src/models/model';
import { get } from '~/core/src/networking/base_api';

/** What the workbench and the help page ask the platform for. */
export const WorkBenchService = {
  /** The address of the help page. */
  getHelpUrl: get('system/help', text()),
};
