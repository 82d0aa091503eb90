import { Global } from '~/core/src/configuration/global';

/** The server sometimes leaves out the scheme of a picture's URL. */
export const withScheme = (address: string | null): string =>
  !address || /https?:/.test(address) ? (address ?? '') : `https:${address}`;

/** The URL of the signed-in user's picture. */
export const weChatAvatarUrl = (): string => withScheme(Global.account.avatar);

/** Adds the current time to a picture's URL. No cache has that URL yet, so a changed picture shows at once. */
export const decodeHeadUrl = (avatar: string | null): string => (avatar ? `${withScheme(avatar)}?${Date.now()}` : '');
