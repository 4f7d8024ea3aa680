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
  ['photos of a place', {mediaDisplayType: 'about_us'}, ['/host']],
  [
    'videos of one kind',
    {mediaDisplayType: 'about_us', mediaType: 'video', videoType: 'youtube'},
    ['/tube'],
  ],
  ['a width', {mediaDisplayType: 'owner_generated', width: 517}, ['/lake?width=517']],
  ['nothing', {mediaItems: null}, []],
])('lists %s', (_, wanted, urls) => {
  const list = mediaItemsToFileList({mediaItems, ...wanted});
  expect(list.map(({url}) => url)).toEqual(urls);
});
