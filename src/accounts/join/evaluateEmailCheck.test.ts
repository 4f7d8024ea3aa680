import {evaluateEmailCheck} from './evaluateEmailCheck';

const good = {format_valid: true, disposable: false, did_you_mean: ''};
const mistyped = {...good, did_you_mean: 'marit@gmail.com'};

test.each([
  ['a good address', good, false, 'accept'],
  ['a typo', mistyped, false, 'suggest'],
  ['a typo whose correction was already suggested', mistyped, true, 'accept'],
  ['a throw-away address', {...good, disposable: true}, false, 'refuse'],
  ['a throw-away address with a typo', {...mistyped, disposable: true}, false, 'suggest'],
  ['no address at all', {...good, format_valid: false}, false, 'refuse'],
  [
    'no result, because the check was not available',
    {skipEmailValidation: true} as const,
    false,
    'accept',
  ],
])('%s', (_, checkResult, hasSeenSuggestion, expected) => {
  expect(evaluateEmailCheck(checkResult, hasSeenSuggestion)).toBe(expected);
});
