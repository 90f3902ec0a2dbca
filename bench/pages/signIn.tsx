import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import axios from 'axios';
import { registerRootComponent } from 'expo';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, Text, TextInput, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const form = observable({ username: '', password: '' });

const Field = observer(function Field({ name }: { name: keyof typeof form }) {
  return (
    <View style={{ marginTop: 15 }}>
      <Text>{name}</Text>
      <TextInput
        value={form[name]}
        secureTextEntry={name === 'password'}
        style={{ height: 40, borderBottomWidth: 1 }}
        onChangeText={(text) => runInAction(() => (form[name] = text))}
      />
    </View>
  );
});

const SignIn = () => (
  <ScrollView contentContainerStyle={{ padding: 15 }}>
    <Text style={{ fontSize: 20 }}>Sign in</Text>
    <Field name="username" />
    <Field name="password" />
    <Pressable style={{ marginTop: 25, padding: 12 }} onPress={() => void axios.post('/account', { ...form })}>
      <Text>Go on</Text>
    </Pressable>
  </ScrollView>
);

const Stack = createNativeStackNavigator();

/** Nothing but the form, on the libraries that the app has. */
const Program = () => (
  <SafeAreaProvider>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator>
        <Stack.Screen name="SignIn" component={SignIn} />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
);

registerRootComponent(Program);
