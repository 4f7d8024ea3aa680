import * as v from 'valibot';
import type {MessageId} from '@/i18n/messageIds';
import {requiredText} from '@/ui/form/rules';

export const MAX_NAME_LENGTH = 100;

const tooLong = 'forms.errors.generic.maxLength' satisfies MessageId;

export const CreateRouteDetailsSchema = v.object({
  name: v.pipe(v.string(), v.trim(), requiredText, v.maxLength(MAX_NAME_LENGTH, tooLong)),
});

export type DetailsValues = v.InferInput<typeof CreateRouteDetailsSchema>;
