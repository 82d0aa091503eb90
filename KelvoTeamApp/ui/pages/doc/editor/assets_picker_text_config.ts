/** What the app says where pictures and videos are picked from the album. */
export const VXTextDelegate = { confirm: '上传' };

/** What it says where they are taken. */
export const VXCameraTextDelegate = { confirm: '上传', shootingTips: '轻触拍照', loadFailed: '加载失败' };
