import { BaseConfig, origin } from '~/core/src/configuration/base_config';
import { type Platform, startPlatform } from '~/local_platform/server';

/** Starts a platform, and sends the app's calls and its notice socket there. */
export async function livePlatform(): Promise<Platform> {
  const platform = await startPlatform();
  BaseConfig.apiAddr = new URL(platform.address).host;
  BaseConfig.webSocketUrl = `${origin(BaseConfig.apiAddr, 'ws')}/vindrel/v1/subscribe/ws`;
  return platform;
}
