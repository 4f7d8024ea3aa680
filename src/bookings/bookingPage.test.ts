import {getBookingPageUrl} from './bookingPage';

const stay = {adults: 2, children: 1, pets: 0, startDate: '2027-07-01', endDate: '2027-07-04'};

it('adds the stay to the URL, and keeps its other parts', () => {
  expect(getBookingPageUrl('https://book.example/a b?amountAdults=9&via=app#top', stay)).toBe(
    'https://book.example/a%20b?amountAdults=2&via=app&amountChildren=1&amountPets=0&arrivalDate=2027-07-01&departureDate=2027-07-04#top',
  );
});

it.each([null, '', '/book/1', 'https://', 'javascript:alert(1)', 'file:///etc/hosts'])(
  'returns undefined for "%s"',
  (url) => expect(getBookingPageUrl(url, stay)).toBeUndefined(),
);
