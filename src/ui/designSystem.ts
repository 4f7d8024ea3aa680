/** The class-name components that screens are built of, under one import. */
export {Heading} from './designSystem/Heading';
export {Text} from './designSystem/Text';
