/** The class-name components that screens are built of, under one import. */
export {Button} from './designSystem/Button';
export {ClickOutside} from './designSystem/ClickOutside';
export {Heading} from './designSystem/Heading';
export {Skeleton} from './designSystem/Skeleton';
export {Text} from './designSystem/Text';
export {Flag} from './Flag';
