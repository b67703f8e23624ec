import { faFaceFrown } from '@fortawesome/free-solid-svg-icons/faFaceFrown'
import { Icon } from 'kits/icons/Icon'
import { isSessionDead, leaveAtLast, leaveDeadSession } from 'kits/session-native/deadSession'
import { isDevelopersPage } from 'kits/session-native/nativeShell'
import { isPageReachable, reloadApp, restartAt } from 'kits/session-native/reload'
import { getStay } from 'kits/session-native/stay'
import type { MouseEvent } from 'react'
import { ErrorMessageBox } from './ErrorMessageBox'
import { ErrorPage } from './errors/ErrorPage'
import { RecoveryButton } from './errors/RecoveryButton'
import { breakdown, type KitText, reload, useFailureText } from './failureText'
import { styled } from './styled'
import { T6 } from './theme/textStyles'

const Face = styled(Icon)(({ theme }) => ({
  alignSelf: 'center',
  borderRadius: '50%',
  background: theme.color.neutral[50],
  color: theme.color.neutral[400],
  fontSize: '2.5rem',
}))

const Stack = styled('pre')(({ theme }) => ({
  boxSizing: 'border-box',
  maxHeight: '7rem',
  margin: 0,
  padding: '0.75rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.neutral[50],
  fontSize: '0.75rem',
  overflow: 'auto',
}))

const Hint = styled(T6)({ textAlign: 'center' })

export interface ErrorScreenProps {
  message?: string | KitText
  showIcon?: boolean
  /** Shown to developers only. */
  stack?: string
  showReloadButton?: boolean
  /** Beside the reload; without one, the way to the sign-in. */
  otherWay?: { hint: KitText; name: KitText; onClick: () => void }
}

const signInAgain = {
  hint: { id: 'or_sign_in_again', defaultText: 'or log back in', german: 'oder neu anmelden' },
  name: { id: 'log_in', defaultText: 'Login', german: 'Anmelden' },
  /** Nobody has asked to leave for good: what is unsent waits for its member, though not at a screen that has just failed. */
  onClick() {
    if (isSessionDead()) return leaveAtLast()
    getStay().isCalledAway = true
    leaveDeadSession(() => restartAt('/logout?ended'))
  },
}

/** Ends the page only where another would come, and unless the client has gone on by itself while that was found out. */
const leaving =
  (leave: () => void) =>
  async ({ currentTarget }: MouseEvent) => {
    if ((await isPageReachable()) && currentTarget.isConnected) leave()
  }

/** What a member sees where the client, or a part of it, cannot go on. */
export function ErrorScreen({ message, showIcon, stack, showReloadButton, otherWay = signInAgain }: ErrorScreenProps) {
  const failureText = useFailureText()
  return (
    <ErrorPage>
      {showIcon && <Face icon={faFaceFrown} size={5} />}
      <ErrorMessageBox error={message || breakdown} />
      {stack && isDevelopersPage() && <Stack>{stack}</Stack>}
      {showReloadButton && (
        <>
          <RecoveryButton onClick={leaving(reloadApp)}>{failureText(reload)}</RecoveryButton>
          <Hint>{failureText(otherWay.hint)}</Hint>
          <RecoveryButton onClick={leaving(otherWay.onClick)}>{failureText(otherWay.name)}</RecoveryButton>
        </>
      )}
    </ErrorPage>
  )
}
