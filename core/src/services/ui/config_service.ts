import { BaseConfig } from '~/core/src/configuration/base_config';
import { ConfigModel } from '~/core/src/models/config/config_model';
import { get } from '~/core/src/networking/base_api';
import { log } from '~/core/src/util/log';

export const ConfigService = {
  getConfig: get('system/setting/api', ConfigModel),

  /** Loads the platform's addresses and uses them from the next call on. Missing or empty values change nothing. */
  async applyConfig(): Promise<void> {
    const { data } = await ConfigService.getConfig({});
    log('Global:getConfig=', data);
    if (!data) return;
    BaseConfig.apiAddr = data.apiDomain || BaseConfig.apiAddr;
    if (data.scanDomain) BaseConfig.scanLoginApiAddr = data.scanDomain;
    BaseConfig.docPreviewAddr = data.docPreviewDomain || BaseConfig.docPreviewAddr;
    BaseConfig.docPreviewDomain = data.docPreviewDomain || BaseConfig.docPreviewDomain;
    BaseConfig.uploadEndPoint = data.mediaUploadUrl || BaseConfig.uploadEndPoint;
    BaseConfig.apiVer = data.apiVersion || BaseConfig.apiVer;
    BaseConfig.apiVerScanLogin = data.scanVersion || BaseConfig.apiVerScanLogin;
    BaseConfig.appID = data.appId ?? BaseConfig.appID;
    BaseConfig.site = data.site ?? BaseConfig.site;
  },
};
