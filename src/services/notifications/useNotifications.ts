import {useSelector} from '@/core/store/hooks';
import {getPermissionStatus} from './notificationsSlice';

export const useNotifications = () => ({permissionStatus: useSelector(getPermissionStatus)});
