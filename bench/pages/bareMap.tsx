import maplibregl from 'maplibre-gl';

/** The least that shows the same part of the map. */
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
