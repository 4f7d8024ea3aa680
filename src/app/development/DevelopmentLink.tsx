import {Pressable} from 'react-native';
import {isDevelopmentBuild} from '@/core/configRegistry';
import {useNavigate} from '@/core/navigation/useNavigate';
import {Text} from '@/ui/designSystem/Text';

export function DevelopmentLink() {
  const open = useNavigate('developmentNavigator');
  if (!isDevelopmentBuild()) return null;
  return (
    <Pressable role="button" className="min-h-11 justify-center px-4" onPress={open}>
      <Text color="textlink" weight="semibold">
        Development
      </Text>
    </Pressable>
  );
}
