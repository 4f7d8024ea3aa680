import {externalServices} from '@/platform/externalServices';
import {BaseError, GeoLocationError, NetworkError, ValidationError} from './errors';

const invalid = new ValidationError({
  message: 'not an address',
  friendlyDescription: 'forms.email',
});

it.each([
  ['the defaults', new NetworkError(), /^failed to specify the error/, 'NetworkError'],
  ['the message option', new GeoLocationError({message: 'denied'}), 'denied', 'GeoLocationError'],
  [
    'the wrapped error',
    new NetworkError({error: new Error('timeout'), message: 'x'}),
    'timeout',
    'NetworkError',
  ],
  [
    'the message option if the wrapped error has no message',
    new NetworkError({error: new Error(), message: 'x'}),
    'x',
    'NetworkError',
  ],
  [
    'a BaseError that is wrapped twice',
    new NetworkError({error: new NetworkError({error: invalid})}),
    'not an address',
    'ValidationError',
  ],
])('takes message and type from %s', (_, error, message, type) => {
  expect(error).toBeInstanceOf(BaseError);
  expect(error.message).toMatch(message);
  expect(error).toMatchObject({
    type,
    friendlyDescription: '',
    technicalDescription: '',
    errorKey: '',
  });
});

it('reports its type and descriptions, but not its extras', () => {
  const setTag = jest.spyOn(externalServices.crashes, 'setTag').mockReturnValue();
  const setExtras = jest.spyOn(externalServices.crashes, 'setExtras').mockReturnValue();
  const capture = jest.spyOn(externalServices.crashes, 'capture').mockReturnValue('report 1');
  const error = new NetworkError({technicalDescription: 'could not post', extras: {date: 'today'}});

  expect(error.report()).toBe('report 1');
  expect(setTag).toHaveBeenCalledWith('errorType', 'NetworkError');
  expect(setExtras).toHaveBeenCalledWith({
    friendlyDescription: '',
    technicalDescription: 'could not post',
  });
  expect(capture).toHaveBeenCalledWith(error);
});
