import { ownOrigins } from '~/core/src/configuration/base_config';
import { Global } from '~/core/src/configuration/global';
import { isPageAddress } from '~/core/src/util/web_address';

const SCHEME = 'cloudjs://';

/** The commands that a page can send as "cloudjs://command": true if the app supports it. The first match counts. */
const commands = {
  userGetInfo: true,
  userLogin: true,
  userGetEncryptInfo: true,
  openContentView: true,
  sharePanel: true,
  networkGetInfo: true,
  getDeviceInfo: true,
  deviceGetInfo: true,
  photoPreview: false,
  photoSelect: false,
  videoSelect: true,
  videoPreview: false,
  shakeEnable: true,
  pushLinkViewController: true,
  toExpertPage: false,
};
type Command = keyof typeof commands;
const names = Object.keys(commands) as Command[];

function decoded(url: string): string {
  try {
    return decodeURIComponent(url);
  } catch {
    return url;
  }
}

const isText = (value: unknown) => typeof (value ?? '') === 'string';

/** Whether the command contains a link, written as `={"title": …, "url": …}`. */
function namesLink(command: string): boolean {
  try {
    const link = JSON.parse(command.split('=')[1] ?? '');
    return typeof link === 'object' && !Array.isArray(link) && isText(link.title) && isText(link.url);
  } catch {
    return false;
  }
}

/** The command in a URL, or undefined if there is none that the app supports. */
function commandIn(url: string): Command | undefined {
  const text = decoded(url);
  if (!text.startsWith(SCHEME)) return undefined;
  const asked = text.replaceAll(SCHEME, '');
  const name = names.find((one) => asked.startsWith(one));
  if (!name || !commands[name] || (name === 'pushLinkViewController' && !namesLink(asked))) return undefined;
  return name;
}

/**
 * What happens with a URL that a page opens: a command for the app, a page in the web view, or another app ("system").
 * A command that the app does not support is treated like a page, which then can't load.
 */
export function leadOf(url: string): Command | 'page' | 'system' {
  return commandIn(url) ?? (isPageAddress(url) || /^cloudjs:/i.test(url) ? 'page' : 'system');
}

/**
 * The script that answers "deviceGetInfo". Another page may be open by the time it runs, so the script checks the
 * origin itself: only pages of the platform may know which device this is.
 */
export function deviceInfoScript(): string {
  const { device, deviceUuid, deviceOsVersion } = Global;
  const answer = { device: device || null, deviceUuid: deviceUuid || null, deviceOsVersion: deviceOsVersion || null };
  const isOwnPage = ownOrigins().map((own) => `location.origin === ${JSON.stringify(own)}`);
  return `if (${isOwnPage.join(' || ')}) mediaCloudCallback(${JSON.stringify(answer)})`;
}
