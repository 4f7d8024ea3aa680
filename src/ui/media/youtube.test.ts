import {toVideoId} from './youtube';

it.each([
  ['https://www.youtube.com/watch?v=aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://www.youtube.com/watch?app=desktop&v=aqz-KE-bpKQ&t=7', 'aqz-KE-bpKQ'],
  ['https://www.youtube-nocookie.com/embed/aqz-KE-bpKQ?rel=0', 'aqz-KE-bpKQ'],
  ['See youtu.be/aqz-KE-bpKQ for more', 'aqz-KE-bpKQ'],
  ['https://youtu.be/aqz-KE-bpKQ2', 'aqz-KE-bpKQ'],
  ['https://youtu.be/aqz-KE-bpK', ''],
  ['https://videos.example/watch?v=aqz-KE-bpKQ', ''],
  [undefined, ''],
])('%s leads to the video "%s"', (link, id) => expect(toVideoId(link)).toBe(id));
