// The library runs when one of these is first used, not when its code arrives.
export {Map, Marker} from 'maplibre-gl';
