export { PermissionHelper } from '~/core/src/util/permission_util';
