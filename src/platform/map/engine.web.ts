// The library's code runs when one of these is first used, not when this file is loaded.
export {addProtocol, Map, Marker} from 'maplibre-gl';
