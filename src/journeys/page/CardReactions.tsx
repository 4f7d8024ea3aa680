import {JourneyReactions} from '../cards/JourneyReactions';
import {toReactionCounts} from '../cards/reactions';
import type {Reactable} from '../cards/useReactions';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';

/** What travellers say to a stop or an activity, this one among them. */
export type Opinion = Pick<CardRecord['record'], 'reactions' | 'userReaction'>;

type Props = Reactable & {elementType: CardRecord['elementType']; opinion: Opinion};

export function CardReactions({elementType, opinion, ...reactable}: Props) {
  const {logReaction} = useCardActions();
  const {reactions, userReaction} = opinion;
  return (
    <JourneyReactions
      {...reactable}
      reactions={toReactionCounts(reactions)}
      totalReactions={reactions?.totalReactions ?? 0}
      initialUserReaction={userReaction}
      onReactPress={() => logReaction(elementType)}
    />
  );
}
