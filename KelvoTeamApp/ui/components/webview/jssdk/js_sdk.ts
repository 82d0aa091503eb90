import { ownOrigins } from '~/core/src/configuration/base_config';
import { Global } from '~/core/src/configuration/global';
import { isPageAddress } from '~/core/src/util/web_address';

const SCHEME = 'cloudjs://';

/** What a page can ask for by going to "cloudjs://" and a command, and whether the app takes it. The first that fits counts. */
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

/** A link comes as `={"title": …, "url": …}`. */
function namesLink(command: string): boolean {
  try {
    const link = JSON.parse(command.split('=')[1] ?? '');
    return typeof link === 'object' && !Array.isArray(link) && isText(link.title) && isText(link.url);
  } catch {
    return false;
  }
}

/** The command behind an address; undefined when there is none that the app takes. */
function commandIn(url: string): Command | undefined {
  const text = decoded(url);
  if (!text.startsWith(SCHEME)) return undefined;
  const asked = text.replaceAll(SCHEME, '');
  const name = names.find((one) => asked.startsWith(one));
  if (!name || !commands[name] || (name === 'pushLinkViewController' && !namesLink(asked))) return undefined;
  return name;
}

/**
 * Where an address leads that a page wants to go to: to a command of the bridge, into the web view or to another app. A
 * command that nobody takes stays in the web view, which then cannot load it.
 */
export function leadOf(url: string): Command | 'page' | 'system' {
  return commandIn(url) ?? (isPageAddress(url) || /^cloudjs:/i.test(url) ? 'page' : 'system');
}

/**
 * The answer to "deviceGetInfo". Another page may have taken the place of the one that asked, so the script itself looks
 * whose page it is in: only the platform's own learn which device this is.
 */
export function deviceInfoScript(): string {
  const { device, deviceUuid, deviceOsVersion } = Global;
  const answer = { device: device || null, deviceUuid: deviceUuid || null, deviceOsVersion: deviceOsVersion || null };
  const isOwnPage = ownOrigins().map((own) => `location.origin === ${JSON.stringify(own)}`);
  return `if (${isOwnPage.join(' || ')}) mediaCloudCallback(${JSON.stringify(answer)})`;
}
