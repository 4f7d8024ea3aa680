import {JourneyReactions} from '../cards/JourneyReactions';
import type {Reactable} from '../edit/useToggleReaction';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';

/** What travellers say to a stop or an activity, this one among them. */
export type Opinion = Pick<CardRecord['record'], 'reactions' | 'userReaction'>;

type Props = Reactable & {elementType: CardRecord['elementType']; opinion: Opinion};

export function CardReactions({
  elementType,
  opinion: {reactions, userReaction},
  ...reactable
}: Props) {
  const {logReaction} = useCardActions();
  return (
    <JourneyReactions
      {...reactable}
      {...{reactions, userReaction}}
      onReactPress={() => logReaction(elementType)}
    />
  );
}
