import type {MessageId} from '@/i18n/messageIds';

/** Maps each log message to the text that the user sees if the service gives no reason. */
export const failureTexts = {
  'Failed to copy journey': 'journeys.details.copyJourneyFailed',
  'Failed to create journey': 'journeys.failed.create',
  'Failed to create journey activity': 'journeys.failed.update',
  'Failed to create journey destination': 'journeys.failed.update',
  'Failed to delete journey': 'journeys.failed.delete',
  'Failed to delete journey activity': 'journeys.failed.update',
  'Failed to delete journey destination': 'journeys.failed.update',
  'Failed to delete media': 'journeys.failed.deletePhoto',
  'Failed to toggle favorite': 'journeys.failed.favourite',
  'Failed to toggle reaction': 'journeys.failed.reaction',
  'Failed to update journey': 'journeys.failed.update',
  'Failed to update journey activity': 'journeys.failed.update',
  'Failed to update journey destination': 'journeys.failed.update',
  'Failed to update journey details': 'journeys.failed.update',
  'Failed to upload media': 'general.upload.error',
} as const satisfies Record<string, MessageId>;

export type FailureMessage = keyof typeof failureTexts;
