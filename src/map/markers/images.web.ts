export {svgImages as images} from './imageNames';
