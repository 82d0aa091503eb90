import { SafeAreaView } from 'react-native-safe-area-context';
import { Text } from '~/core/src/ui/text';

/** The main screen of a signed-in person. */
export default function HomePage() {
  return (
    <SafeAreaView>
      <Text>首页</Text>
    </SafeAreaView>
  );
}
