import { Text, View } from 'react-native';
import { page } from '#/framework/runtime/MbComponent';

export default page({
  render: () => (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <Text style={{ textAlign: 'center' }}>康源商城</Text>
    </View>
  ),
});
