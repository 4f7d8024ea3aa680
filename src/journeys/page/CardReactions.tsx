import {JourneyReactions} from '../cards/JourneyReactions';
import type {Reactable} from '../edit/useToggleReaction';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';

/** The reactions of all users to a stop or an activity, and the current user's own. */
export type ReactionState = Pick<CardRecord['record'], 'reactions' | 'userReaction'>;

type Props = Reactable & {elementType: CardRecord['elementType']; reactionState: ReactionState};

export function CardReactions({
  elementType,
  reactionState: {reactions, userReaction},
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
