import maplibregl from 'maplibre-gl';

/** MapLibre alone, with the part of the map that the app shows first. */
const box = document.getElementById('root')!;
document.getElementById('splash')?.remove();
box.style.width = '100%';
const map = new maplibregl.Map({
  container: box,
  style: '/map/style.json',
  center: [5.12, 49.9],
  zoom: 7,
  attributionControl: false,
  fadeDuration: 0,
});
box.dataset.testid = 'map';
Object.assign(box, {map});
