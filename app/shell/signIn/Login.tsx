import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { strings } from '@/core/texts';
import { ValidateUtil } from '@/core/text';
import {
  KWBAction,
  KWBButton,
  KWBContainer,
  KWBIcon,
  KWBImage,
  KWBScrollView,
  KWBText,
  KWBTextInput,
  KWBTouchableWithoutFeedback,
  type InputHandle,
} from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { colors, helpers, metrics, useScheme } from '@/ui/theme';
import { Banner } from './Banner';
import { BiometricRow } from './BiometricRow';
import { readRemembered, type Remembered } from './remembered';
import { track } from './track';
import { useSignIn } from './useSignIn';
import { useTracking } from './useTracking';

const nobody: Remembered = { username: '' };

/** What both inputs have in common. */
const inputProps = { maxLength: 64, autoCapitalize: 'none', autoCorrect: false } as const;

export function Login({ navigation, route }: ScreenProps) {
  const usernameInput = useRef<InputHandle>(null);
  const passwordInput = useRef<InputHandle>(null);
  const focusUsername = useCallback(() => usernameInput.current?.focus(), []);
  const [known, setKnown] = useState(nobody);
  const [isPasswordShown, setPasswordShown] = useState(false);
  const { typed, setTyped, type, errors, isLoading, submit } = useSignIn(known.username, focusUsername);
  const { username, password } = typed;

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

  useEffect(() => {
    let isOpen = true;
    void readRemembered().then((found) => {
      if (!isOpen) return;
      setKnown(found);
      setTyped((former) => ({ ...former, username: former.username || found.username }));
      focusUsername();
    });
    return () => {
      isOpen = false;
    };
  }, [focusUsername, setTyped]);

  const check = <KWBIcon type="ionicon" name="checkmark-done-outline" size={20} color={helpers('link', useScheme())} />;

  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <KWBTouchableWithoutFeedback onPress={Keyboard.dismiss}>
        <KWBScrollView contentContainerStyle={{ padding: 15 }}>
          <KWBText as="text" style={{ textAlign: 'center' }}>
            {strings('text_title_login')}
          </KWBText>
          <KWBText as="h1" style={{ marginTop: 5, marginBottom: 25 }}>
            {strings('text_subtitle_login_manager').toUpperCase()}
          </KWBText>

          <KWBTextInput
            {...inputProps}
            ref={usernameInput}
            testID="username"
            title={strings('input_username')}
            placeholder={strings('placeholder_username')}
            value={username}
            error={errors.username}
            autoComplete="username"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordInput.current?.focus()}
            onFocus={() => track('focus_input_username')}
            onChangeText={type('username')}
            renderPredicate={ValidateUtil.validateUsername(username) ? check : undefined}
          />
          <KWBTextInput
            {...inputProps}
            ref={passwordInput}
            testID="password"
            style={{ marginTop: 15 }}
            title={strings('input_password')}
            placeholder={strings('placeholder_password')}
            value={password}
            error={errors.password}
            autoComplete="current-password"
            secureTextEntry={!isPasswordShown}
            returnKeyType="go"
            onSubmitEditing={() => void submit(typed)}
            onFocus={() => track('focus_input_password')}
            onChangeText={type('password')}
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
            onPress={() => void submit(typed)}
          />
          <BiometricRow
            known={known}
            onRecognised={(credential) => {
              setTyped(credential);
              void submit(credential);
            }}
          />
          <Banner />
        </KWBScrollView>
      </KWBTouchableWithoutFeedback>
    </KWBContainer>
  );
}
