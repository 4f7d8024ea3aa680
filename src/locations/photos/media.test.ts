import type {MediaResponse} from '@/api/apiV2/types.gen';
import {mediaItemsToFileList} from './media';

const item = (
  id: string,
  displayType: string,
  type: string,
  videoType?: string,
): MediaResponse => ({
  id,
  url: `/${id}`,
  order: 0,
  displayType,
  type,
  videoType,
});
const mediaItems = [
  item('host', 'about_us', 'photo'),
  item('film', 'about_us', 'video', 'native'),
  item('tube', 'about_us', 'video', 'youtube'),
  item('lake', 'owner_generated', 'photo'),
];

it.each([
  ['everything', {}, ['/host', '/film', '/tube', '/lake']],
  ['photos with one display type', {mediaDisplayType: 'about_us'}, ['/host']],
  [
    'videos with one video type',
    {mediaDisplayType: 'about_us', mediaType: 'video', videoType: 'youtube'},
    ['/tube'],
  ],
  [
    'URLs with the requested width',
    {mediaDisplayType: 'owner_generated', width: 517},
    ['/lake?width=517'],
  ],
  ['nothing without media', {mediaItems: null}, []],
])('lists %s', (_, filter, urls) => {
  const list = mediaItemsToFileList({mediaItems, ...filter});
  expect(list.map(({url}) => url)).toEqual(urls);
});
