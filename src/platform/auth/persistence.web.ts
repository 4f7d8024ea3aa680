export {indexedDBLocalPersistence as persistence} from '@firebase/auth';
