import { Global } from '~/core/src/configuration/global';

/** The server leaves the scheme of a picture's address out at times. */
export const withScheme = (address: string | null): string =>
  !address || /https?:/.test(address) ? (address ?? '') : `https:${address}`;

/** The address of the signed-in person's picture. */
export const weChatAvatarUrl = (): string => withScheme(Global.account.avatar);

/** A picture's address that no cache knows yet, so that a changed picture shows at once. */
export const decodeHeadUrl = (avatar: string | null): string => (avatar ? `${withScheme(avatar)}?${Date.now()}` : '');
