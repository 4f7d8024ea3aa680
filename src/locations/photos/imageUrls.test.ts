import {replaceCoverPhotoDomain, replaceProfilePhotoDomain} from './imageUrls';

const settings = {
  EXPO_PUBLIC_IMAGES_OLD_URL: 'https://old.example/',
  EXPO_PUBLIC_IMAGES_URL: 'https://new.example/$1/',
};
afterEach(() => {
  for (const name of Object.keys(settings)) delete process.env[name];
});

it.each([
  ['in a URL', settings, 'https://old.example/a.jpg', 'https://new.example/$1/a.jpg'],
  [
    'only once if the URL contains another one',
    settings,
    'https://old.example/?of=https://old.example/a.jpg',
    'https://new.example/$1/?of=https://old.example/a.jpg',
  ],
  ['not in URLs of other servers', settings, 'https://b.example/a.jpg', 'https://b.example/a.jpg'],
  ['not without the build settings', {}, 'https://old.example/a.jpg', 'https://old.example/a.jpg'],
])('replaces the domain of the old image server: %s', (_, env, url, expected) => {
  Object.assign(process.env, env);
  const photo = {url, width: 3};
  const moved = {url: expected, width: 3};
  expect(replaceCoverPhotoDomain({coverPhoto: photo})).toEqual({coverPhoto: moved});
  expect(replaceProfilePhotoDomain({user: {profilePhoto: photo}})).toEqual({
    user: {profilePhoto: moved},
  });
});
