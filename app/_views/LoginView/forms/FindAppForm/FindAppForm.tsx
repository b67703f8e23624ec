/*
 * Searches for the tenants that belong to a user name and shows them as a list. A single hit is
 * not offered for choice: an effect leads straight to it. The user name is the one of the login
 * context, so it carries over from and to the other signed-out screens. Waiting, failure, no hits
 * and hits each have their own place under the button.
 */
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Loader } from 'kits/loaders/loaderIndex'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type SubmitEvent, useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { useFindMyApp } from '~/graphql/hooks/session/sessionHooksIndex'
import { FormButton } from '../FormButton'
import { FormContainer } from '../FormContainer/FormContainer'
import { FormError } from '../FormError'
import { Link } from '../Link'
import { UsernameField } from '../UsernameField'
import { FoundApps } from './FoundApps'
import { useHandleAppRedirect } from './useHandleAppRedirect'

// High enough for a list, so that nothing moves when it comes.
const Form = styled('form')({ minHeight: '23rem' })
const Nothing = styled(T6)(({ theme }) => ({
  margin: '0.5rem 0',
  color: theme.color.neutral[500],
  textAlign: 'center',
}))

/** Finds the tenants of a member who doesn't know their address. */
export function FindAppForm() {
  const { username } = useLoginContext()
  const { findMyApp, loading, error, data } = useFindMyApp()
  const { redirectApp } = useHandleAppRedirect()

  // An effect event sees the latest `redirectApp` without being a dependency. Were the function
  // listed below, a new one could start the redirect again for the same result.
  const leaveForOnlyOne = useEffectEvent(() => {
    if (data?.length === 1) void redirectApp({ domain: data[0]! })
  })
  // Runs once for each new result. Before the first search `data` is missing and nothing happens;
  // one domain leads away, whereas none or two leave the visitor here.
  useEffect(() => {
    if (data) leaveForOnlyOne()
  }, [data])

  // Nothing is awaited: the result comes back through `data` and `error` of the hook.
  const handleOnSubmit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    void findMyApp({ username })
  }
  // The button shows no loading state of its own, as the loader below it tells of the wait. An
  // empty result and a missing one differ: only after a search that found nothing does the notice
  // appear. The `!!` matters, since React would print a bare 0. The way back is for phones, where
  // the choice of ways in is a screen of its own.
  return (
    <FormContainer>
      <Form onSubmit={handleOnSubmit}>
        <UsernameField name="username" phrase="login_msg_email_or_usr" />
        <FormButton
          text={<Translate id="find_my_app" />}
          rightIcon={faMagnifyingGlass}
          disabled={loading}
          loading={false}
        />
        {error && <FormError error={error} />}
        {loading && <Loader size={30} isRelative text={<Translate id="loading" />} />}
        {data?.length === 0 && (
          <Nothing role="status">
            <Translate id="find_app_empty_list" />
          </Nothing>
        )}
        {!!data?.length && <FoundApps apps={data} />}
        {isNativeShell() && (
          <Link to={loginRoutes.main}>
            <Translate id="back_arrows" />
          </Link>
        )}
      </Form>
    </FormContainer>
  )
}
