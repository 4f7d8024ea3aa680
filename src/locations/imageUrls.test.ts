import {withOwnCoverPhoto, withOwnProfilePhoto} from './imageUrls';

const settings = {
  EXPO_PUBLIC_IMAGES_OLD_URL: 'https://old.example/',
  EXPO_PUBLIC_IMAGES_URL: 'https://new.example/$1/',
};
afterEach(() => {
  for (const name of Object.keys(settings)) delete process.env[name];
});

it.each([
  ['an old address', settings, 'https://old.example/a.jpg', 'https://new.example/$1/a.jpg'],
  [
    'an address inside another',
    settings,
    'https://old.example/?of=https://old.example/a.jpg',
    'https://new.example/$1/?of=https://old.example/a.jpg',
  ],
  ['another address', settings, 'https://b.example/a.jpg', 'https://b.example/a.jpg'],
  ['without settings', {}, 'https://old.example/a.jpg', 'https://old.example/a.jpg'],
])('moves pictures: %s', (_, env, url, expected) => {
  Object.assign(process.env, env);
  const photo = {url, width: 3};
  const moved = {url: expected, width: 3};
  expect(withOwnCoverPhoto({coverPhoto: photo})).toEqual({coverPhoto: moved});
  expect(withOwnProfilePhoto({user: {profilePhoto: photo}})).toEqual({user: {profilePhoto: moved}});
});
