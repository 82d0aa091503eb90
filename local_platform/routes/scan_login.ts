import { endpoint } from '../endpoint';

/** Signing in to the web console with the phone: the code on the console's screen reads "qrcode_login:" and the key. */
export const scanLogin = {
  'POST mobile/qrcode/login': endpoint({ auth_key: 'text' }, ({ auth_key }, { newsroom }) => {
    if (newsroom.consoleKeys.get(auth_key) !== 'shown') return { status: 0, message: '二维码已失效，请刷新后重试' };
    newsroom.consoleKeys.set(auth_key, 'scanned');
    return { status: 1, message: '' };
  }),
  'POST mobile/qrcode/confirm': endpoint({ auth_key: 'text' }, ({ auth_key }, { newsroom }) => {
    if (newsroom.consoleKeys.get(auth_key) !== 'scanned') return { status: 0, message: '二维码已失效，请重新扫码' };
    newsroom.consoleKeys.set(auth_key, 'confirmed');
    return { status: 1, message: '' };
  }),
};
