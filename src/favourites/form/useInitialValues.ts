import {useListTask} from './useListTask';

export function useInitialValues() {
  const {name = '', description = ''} = useListTask().favList ?? {};
  return {name, description};
}
