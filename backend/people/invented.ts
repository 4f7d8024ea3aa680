import type {Backend} from '../contract/backend';
import {toggleHeart} from '../journeys/reactions';
import {idOfJourney} from '../journeys/uuid';
import {facePath, type Looks} from '../pictures/paths';
import {hashPassword} from '../signIn/service';
import {specialSites} from '../world/specialSites';
import {saveBooking, type SeedBooking} from './bookings';
import {saveList} from './lists';
import {saveProfile, type Profile} from './profiles';

/** The password of all invented accounts. */
const PASSWORD = 'Camper-2030';
let passwordHash: ReturnType<typeof hashPassword> | undefined;

/** Creates the invented accounts at the first start only: deleted ones must not come back. */
export const createInventedAccounts = ({state, signIn}: Pick<Backend, 'state' | 'signIn'>) => {
  const done = state.collection<true>('movedIn');
  if (done.size) return;
  done.set('invented', true);
  passwordHash ??= hashPassword(PASSWORD);
  for (const {looks, lists = [], likes = [], bookings = [], ...person} of people) {
    const {id, email, username} = person;
    signIn.addAccount({localId: id, email, password: passwordHash, displayName: username});
    saveProfile(state, {...person, picture: looks && facePath(username, looks)});
    lists.forEach((list, index) =>
      saveList(state, {...list, id: index ? `${id}-${index}` : id, userId: id}),
    );
    likes.forEach((number) => toggleHeart(state, id, idOfJourney(number)));
    bookings.forEach((booking) => saveBooking(state, id, booking));
  }
};

export const idOfAccount = (username: string) =>
  people.find((person) => person.username === username)?.id;

interface Person extends Profile {
  looks?: Looks;
  /** The first one is the fixed list (see `isFixed`). */
  lists?: SeedList[];
  /** The numbers of the journeys that this person has given a heart. */
  likes?: number[];
  bookings?: SeedBooking[];
}
interface SeedList {
  name: string;
  description: string;
  siteCodes: readonly string[];
  slug?: string;
}

const booking = (
  id: string,
  unitId: string,
  daysUntilArrival: number,
  nights: number,
  totalPrice: number,
  status: SeedBooking['status'] = 'CONFIRMED',
): SeedBooking => ({id, unitId, daysUntilArrival, nights, totalPrice, status});

const people: readonly Person[] = [
  {
    id: 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1001',
    email: 'anna@tarvio.example',
    username: 'AnnaOnTour',
    looks: 'woman',
    roles: ['USER'],
    createdAt: '2021-03-14T10:12:00Z',
    showsJourneys: true,
    personalData: {
      firstName: 'Anna',
      lastName: 'Vermeer',
      gender: 'FEMALE',
      birthDate: '1971-05-02',
      country: 'NL',
      language: 'nl',
      aboutMe: 'Small harbours, long breakfasts, and a dog who chooses the walks.',
      camperSince: 2012,
      travelGroup: 'PARTNERS',
      withPets: true,
      motorhome: {
        brand: 'Hymer',
        model: 'Tramp',
        type: 'S 585',
        assemblyYear: 2019,
        chassis: 'MERCEDES_SPRINTER',
        category: 'HALFINTEGRAAL',
        possession: 'OWN',
        length: 6.74,
      },
      isPrivate: false,
    },
    // Journey 11 has been deleted by its author.
    likes: [1, 4, 11],
    lists: [
      {name: 'My favourites', description: '', siteCodes: ['16384', '10007', '58226']},
      {
        name: 'Once around Brittany',
        description: 'Always by the water, and the bakery is never far.',
        siteCodes: ['85592', '63978', `${specialSites.inSharedList}`, '51749', '99247', '14297'],
        slug: 'once-around-brittany',
      },
      {name: 'Winter', description: '', siteCodes: ['55991', '86950', '78310', '49518']},
    ],
    bookings: [
      booking('TR-40718', '98550-1', 12, 3, 66),
      booking('TR-39950', '53916-3', -96, 5, 145),
      booking('TR-39312', '43117-2', -170, 2, 66, 'CANCELLED'),
    ],
  },
  {
    id: 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1002',
    email: 'ben@tarvio.example',
    username: 'BenTravelsQuietly',
    looks: 'man',
    roles: ['USER'],
    createdAt: '2023-08-01T07:30:00Z',
    personalData: {
      firstName: 'Ben',
      lastName: 'Hartmann',
      country: 'DE',
      language: 'de',
      travelGroup: 'UNKNOWN',
      isPrivate: true,
    },
    bookings: [booking('TR-40833', '57509-2', 33, 7, 238)],
  },
  {
    id: 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1003',
    email: 'carla@tarvio.example',
    username: 'CarlaHosts',
    roles: ['USER', 'LOCATION_MANAGER'],
    siteCodes: [70411, 71132],
    createdAt: '2019-11-20T16:45:00Z',
    personalData: {firstName: 'Carla', lastName: 'Rossi', country: 'IT', language: 'it'},
  },
];
