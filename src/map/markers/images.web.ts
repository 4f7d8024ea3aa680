export {drawings as images} from './imageNames';
