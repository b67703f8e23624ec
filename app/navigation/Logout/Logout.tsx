import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { isSessionDead } from 'kits/session-native/deadSession'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { reloadApp } from 'kits/session-native/reload'
import { getOwner } from 'kits/session-native/stay'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback, useEffect, useState } from 'react'
import { Navigate, useLocation, useNavigationType } from 'react-router'
import { ModalContainerType, ModalTypes, useModal } from '~/_components/Modals/useModal'
import { isTimeOver } from '~/_helpers/idle/lastUse'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { forgetUploads } from '~/graphql/hooks/chat/chatUploads'
import { useLogout } from '~/graphql/hooks/session/mutations/useLogout'

const Screen = styled('main')(({ theme }) => ({
  display: 'grid',
  placeItems: 'center',
  height: '100%',
  background: theme.color.neutral[50],
}))
const Failure = styled('div')({ display: 'grid', gap: '1rem', maxWidth: 'calc(100vw - 1rem)' })
const HiddenFrame = styled('iframe')({ position: 'absolute', width: 0, height: 0, border: 0 })

/** From another site, the browser's buttons load the page anew: it doesn't know yet who is here. */
const isBroughtBack = () =>
  performance.getEntriesByType('navigation').some((load) => 'type' in load && load.type === 'back_forward')

/** The browser's buttons lead back to a sign-out whose member has signed in again since, and is at work. */
const isLongDone = () => (!!getOwner() || isBroughtBack()) && cookiesLoggedIn() && !isSessionDead() && !isTimeOver()

export default function Logout() {
  const hasEnded = new URLSearchParams(useLocation().search).has('ended')
  const isByButton = useNavigationType() === 'POP'
  const [isOld] = useState(() => hasEnded && isByButton && isLongDone())
  return isOld ? <Navigate replace to="/" /> : <SignOut hasEnded={hasEnded} />
}

function SignOut({ hasEnded }: { hasEnded: boolean }) {
  const { error, logoutUrl, setLogoutUrl, setLoggedIn } = useLogout(hasEnded)
  const goToSignIn = useCallback(() => {
    setLogoutUrl('')
    setLoggedIn(false)
  }, [setLogoutUrl, setLoggedIn])
  const [shouldSignOutSSO, setShouldSignOutSSO] = useState(false)
  const { openModal } = useModal()
  const { closeSnackbar } = useSnackbar()

  // Notices may quote the member's messages, also those that come while the last changes are waited for. With theirs go the
  // files on their way to chats.
  useEffect(() => {
    closeSnackbar()
    forgetUploads(() => true)
    return () => closeSnackbar()
  }, [closeSnackbar])

  useEffect(() => {
    if (!logoutUrl || isNativeShell()) return
    return openModal(
      ModalTypes.confirmAction,
      { permanent: true, containerType: ModalContainerType.slim, title: 'Sign out' },
      {
        message: 'Do you want to sign out off your Authentication Provider ?',
        confirmButtonText: 'Sign out Authenticator',
        confirmAction: () => setShouldSignOutSSO(true),
        cancelButtonText: 'No, just this application',
        cancelAction: goToSignIn,
      },
    )
  }, [logoutUrl, openModal, goToSignIn])

  const providerName = useTranslate({ id: 'authentication_provider', defaultText: 'Authentication provider' })
  if (error)
    return (
      <Screen>
        <Failure>
          <ErrorMessageBox error={error} />
          <Button text={<Translate id="try_again" />} center onClick={reloadApp} />
        </Failure>
      </Screen>
    )
  return (
    <Screen>
      <Loader size={40} isRelative text="Signing out..." />
      {logoutUrl && shouldSignOutSSO && <HiddenFrame title={providerName} src={logoutUrl} onLoad={goToSignIn} />}
    </Screen>
  )
}
