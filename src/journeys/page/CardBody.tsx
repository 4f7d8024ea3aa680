import type {ReactNode} from 'react';
import {Pressable} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {useCardActions} from './CardActions';
import {CardPhotos} from './CardPhotos';
import type {CardRecord} from './cardRecord';
import {CardEditor} from './CardEditor';

type Props = {
  card: CardRecord;
  editMode: boolean;
  /** An additional button for the edit mode. */
  children?: ReactNode;
};

/** The part below the title, which is the same in the cards of stops and activities. */
export function CardBody({card, editMode, children}: Props) {
  const {description, geoLocation} = card.record;
  const hasPlace = Number.isFinite(geoLocation?.lat) && Number.isFinite(geoLocation?.lon);
  return (
    <>
      {hasPlace && <ShowOnMap card={card} />}
      {editMode && <CardEditor card={card}>{children}</CardEditor>}
      {!editMode && !!description && <Text size="sm">{description}</Text>}
      <CardPhotos card={card} editMode={editMode} />
    </>
  );
}

function ShowOnMap({card}: {card: CardRecord}) {
  const {formatMessage} = useIntl();
  const {showOnMap} = useCardActions();
  return (
    <Pressable
      role="button"
      hitSlop={10}
      className="flex-row items-center gap-2 self-start active:opacity-70 web:before:absolute web:before:-inset-2.5"
      onPress={() => showOnMap(card)}
    >
      <Icon name="target" size={18} />
      <Text size="sm" underline>
        {formatMessage('info.contact.see-in-map')}
      </Text>
    </Pressable>
  );
}
