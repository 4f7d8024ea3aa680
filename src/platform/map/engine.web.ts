// The library runs when one of these is first used, not when its code arrives.
export {addProtocol, Map, Marker} from 'maplibre-gl';
