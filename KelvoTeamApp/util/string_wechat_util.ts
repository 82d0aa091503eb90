import { Global } from '~/core/src/configuration/global';

/** The address of the signed-in person's picture; the server leaves its scheme out at times. */
export function weChatAvatarUrl(): string {
  const { avatar } = Global.account;
  return !avatar || /https?:/.test(avatar) ? (avatar ?? '') : `https:${avatar}`;
}
