import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { biometrics, type BiometricSensor } from '@/platform/biometrics';
import { Toast } from '@/core/dialogs';
import { JsonUtil } from '@/core/json';
import { RootNavigation } from '@/core/navigation';
import { NumberUtil } from '@/core/numbers';
import { keyStore, lastSignIn, type Credential } from '@/core/session';
import { AppEnvironment, loginBanners } from '@/core/settings';
import { strings } from '@/core/texts';
import { ValidateUtil } from '@/core/text';
import { EventTracker } from '@/core/tracking';
import {
  KWBAction,
  KWBButton,
  KWBContainer,
  KWBIcon,
  KWBImage,
  KWBScaleImage,
  KWBScrollView,
  KWBText,
  KWBTextInput,
  KWBTouchableOpacity,
  KWBTouchableWithoutFeedback,
  KWBView,
  type InputHandle,
} from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, colors, helpers, metrics, useScheme } from '@/ui/theme';
import { showRefusal } from './refusals';
import { signIn } from './signIn';
import { useTracking } from './useTracking';

const track = (action: string, stage?: boolean) =>
  EventTracker.logEvent('screen_login', { action, ...(stage !== undefined && { stage: String(stage) }) });

const windowSize = `${metrics.widthScreen} x ${metrics.heightScreen}`;

/** One of the configured banners, a new one at each visit. */
const pickBanner = () => loginBanners[NumberUtil.getRandomIntInclusive(0, loginBanners.length - 1)];

interface Remembered {
  username: string;
  credential?: Credential;
  sensor?: BiometricSensor;
}

const nobody: Remembered = { username: '' };

async function remembered(): Promise<Remembered> {
  const sensor = await biometrics.sensor();
  const { '@user_username': username = '', '@biometric_trigger': trigger } = keyStore.getMany([
    '@user_username',
    '@biometric_trigger',
  ]);
  return { username, credential: lastSignIn.read(), sensor: trigger === 'true' ? sensor : undefined };
}

export function Login({ navigation, route }: ScreenProps) {
  const scheme = useScheme();
  const primary = helpers('primary', scheme);
  const usernameInput = useRef<InputHandle>(null);
  const passwordInput = useRef<InputHandle>(null);
  const [known, setKnown] = useState(nobody);
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [isPasswordShown, setPasswordShown] = useState(false);
  const [errors, setErrors] = useState({ username: '', password: '' });
  const [isLoading, setLoading] = useState(false);
  const isBusy = useRef(false);
  const [banner] = useState(pickBanner);

  useScreen({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerLeft: () => null,
        headerTitleAlign: 'center',
        headerTitle: () => <KWBImage source="ic_logo" style={{ width: 25, height: 25 }} tintColor={colors.white} />,
      }),
  });
  useTracking();

  const focusUsername = useCallback(() => usernameInput.current?.focus(), []);

  useEffect(() => {
    let isOpen = true;
    void remembered().then((found) => {
      if (!isOpen) return;
      setKnown(found);
      setUsername((typed) => typed || found.username);
      focusUsername();
    });
    return () => {
      isOpen = false;
    };
  }, [focusUsername]);

  async function submit(credential: Credential) {
    const found = {
      username: credential.username.trim() ? '' : strings('error_empty_username'),
      password: credential.password.trim() ? '' : strings('error_empty_password'),
    };
    const isValid = !found.username && !found.password;
    setErrors(found);
    track('click_button_login', isValid);
    if (!isValid || isBusy.current) return;

    isBusy.current = true;
    const onAccepted = () => setLoading(true);
    const outcome = await signIn({ ...credential, formerUser: known.username, windowSize, onAccepted });
    isBusy.current = false;
    if (outcome === 'admitted') return;
    setLoading(false);
    showRefusal(outcome, focusUsername);
  }

  async function signInWithBiometrics() {
    Keyboard.dismiss();
    track('click_button_login_with_biometric');
    const isRecognised = await biometrics.prompt(strings('text_processing_biometric'));
    if (isRecognised === undefined) return;
    const { credential } = known;
    if (!isRecognised || !credential || credential.username !== known.username) {
      Toast.show(strings('toast_processing_biometric'));
      return;
    }
    setUsername(credential.username);
    setPassword(credential.password);
    await submit(credential);
  }

  const { credential, sensor } = known;
  const hasBiometrics = credential?.username === known.username && sensor?.available && sensor.type;
  const check = <KWBIcon type="ionicon" name="checkmark-done-outline" size={20} color={primary} />;

  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <KWBTouchableWithoutFeedback onPress={Keyboard.dismiss}>
        <KWBScrollView
          contentContainerStyle={{ padding: 15 }}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          onScrollBeginDrag={Platform.OS === 'android' ? Keyboard.dismiss : undefined}
        >
          <KWBText define="text" style={[appStyles.text, centred]}>
            {strings('text_title_login')}
          </KWBText>
          <KWBText define="h1" style={[appStyles.h1, { marginTop: 5, marginBottom: 25 }]}>
            {strings('text_subtitle_login_manager').toUpperCase()}
          </KWBText>

          <KWBTextInput
            ref={usernameInput}
            testID="username"
            title={strings('input_username')}
            placeholder={strings('placeholder_username')}
            value={username}
            error={errors.username}
            maxLength={64}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="username"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordInput.current?.focus()}
            onFocus={() => track('focus_input_username')}
            onChangeText={(text: string) => {
              setUsername(text);
              setErrors((shown) => ({ ...shown, username: '' }));
            }}
            renderPredicate={ValidateUtil.validateUsername(username) ? check : undefined}
          />
          <KWBTextInput
            ref={passwordInput}
            testID="password"
            style={{ marginTop: 15 }}
            title={strings('input_password')}
            placeholder={strings('placeholder_password')}
            value={password}
            error={errors.password}
            maxLength={64}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="current-password"
            secureTextEntry={!isPasswordShown}
            returnKeyType="go"
            onSubmitEditing={() => void submit({ username, password })}
            onFocus={() => track('focus_input_password')}
            onChangeText={(text: string) => {
              setPassword(text);
              setErrors((shown) => ({ ...shown, password: '' }));
            }}
            renderPredicate={ValidateUtil.validatePassword(password) ? check : undefined}
          />
          {password !== '' && (
            <KWBAction
              style={{ alignSelf: 'flex-end', marginTop: 10 }}
              title={strings(isPasswordShown ? 'action_hide_password' : 'action_show_password')}
              onPress={() => {
                track('click_button_show_hide_password', !isPasswordShown);
                setPasswordShown(!isPasswordShown);
              }}
            />
          )}

          <KWBButton
            testID="sign-in"
            containerStyle={{ marginTop: 25 }}
            title={strings('button_login')}
            loading={isLoading}
            onPress={() => void submit({ username, password })}
          />

          {hasBiometrics && (
            <KWBTouchableOpacity
              accessibilityRole="button"
              style={[appStyles.row, { alignSelf: 'center', padding: 15, marginTop: 10 }]}
              onPress={() => void signInWithBiometrics()}
            >
              {sensor.type === 'face' ? (
                <KWBImage source="ic_face_id" style={{ width: 25, height: 25 }} tintColor={primary} />
              ) : (
                <KWBIcon type="ionicon" name="finger-print-outline" size={25} color={primary} />
              )}
              <KWBText define="label" style={[appStyles.text, { marginLeft: 10 }]}>
                {strings('button_login_with_biometric')}
              </KWBText>
            </KWBTouchableOpacity>
          )}

          {AppEnvironment.ROLE_APP === 'Manager' && banner?.image && (
            <KWBView style={{ marginTop: 25 }}>
              <KWBScaleImage
                testID="banner"
                source={banner.image}
                width={metrics.widthScreen - 30}
                onPress={() =>
                  RootNavigation.navigate('Web', { defaultParam: JsonUtil.buildDefaultParam({ uri: banner.link }) })
                }
              />
            </KWBView>
          )}
        </KWBScrollView>
      </KWBTouchableWithoutFeedback>
    </KWBContainer>
  );
}

const centred = { textAlign: 'center' as const };
