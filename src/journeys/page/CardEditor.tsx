import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';
import {ExperienceField} from './ExperienceField';
import {toCardPhotos} from './toCardPhotos';

type Props = {card: CardRecord; children?: ReactNode};

/** The text field of a card in edit mode, and buttons to add a text or photos if there are none. */
export function CardEditor({card, children}: Props) {
  const {formatMessage} = useIntl();
  const {logExperience, addPhoto} = useCardActions();
  const [hadInitialText] = useState(!!card.record.description);
  const [isAddingText, setAddingText] = useState(false);
  // A field that was emptied stays: its author may be about to write something else.
  const hasField = hadInitialText || isAddingText || !!card.record.description;
  const hasPhotos = toCardPhotos(card.record).length > 0;
  const addText = () => {
    logExperience(card.elementType);
    setAddingText(true);
  };
  return (
    <>
      {(!!children || !hasField || !hasPhotos) && (
        <View className="flex-row flex-wrap gap-2">
          {children}
          {!hasField && (
            <TRButton
              variant="utility"
              className="pl-4"
              title={formatMessage('journeys.details.experience')}
              iconTrailing="ic_add_note"
              iconSize={18}
              onPress={addText}
            />
          )}
          {!hasPhotos && (
            <TRButton
              variant="utility"
              className="pl-4"
              title={formatMessage('general.label.photo')}
              iconTrailing="addPhotoThin"
              iconSize={18}
              onPress={() => void addPhoto(card)}
            />
          )}
        </View>
      )}
      {hasField && <ExperienceField card={card} autoFocus={isAddingText} />}
    </>
  );
}
