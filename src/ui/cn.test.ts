import {cn} from './cn';

it.each([
  [[], ''],
  [['px-4', undefined, ['py-2', {'tr-shadow': true, 'bg-white': false}]], 'px-4 py-2 tr-shadow'],
  [['px-4', 'p-3'], 'p-3'],
  [['p-3', 'px-4'], 'p-3 px-4'],
  [['text-lg text-ui-text-primary', 'text-neutral40'], 'text-lg text-neutral40'],
  [
    ['text-[16px] text-ui-text-primary text-center', 'text-md'],
    'text-ui-text-primary text-center text-md',
  ],
  [['text-xl font-semibold', 'text-md font-regular'], 'text-md font-regular'],
  [
    ['font-radioCanada font-semibold', 'font-radioCanadaMedium'],
    'font-semibold font-radioCanadaMedium',
  ],
  [['border border-ui-outline', 'border-neutral90'], 'border border-neutral90'],
  [['bg-neutral-100 ios:bg-white', 'bg-neutral100'], 'ios:bg-white bg-neutral100'],
  [['tr-shadow', 'tr-shadow-xs'], 'tr-shadow tr-shadow-xs'],
])('joins %j', (classes, joined) => {
  expect(cn(...classes)).toBe(joined);
});
