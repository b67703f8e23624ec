import { faFaceFrown } from '@fortawesome/free-solid-svg-icons/faFaceFrown'
import { styled } from '@mui/material/styles'
import { Icon } from 'kits/icons/Icon'
import { reloadApp, restartAt } from 'kits/session-native/reload'
import { ErrorMessageBox } from './ErrorMessageBox'
import { ErrorPage } from './errors/ErrorPage'
import { RecoveryButton } from './errors/RecoveryButton'
import { breakdown } from './failureText'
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
  message?: string
  showIcon?: boolean
  /** Shown to developers only. */
  stack?: string
  showReloadButton?: boolean
  /** Beside the reload; without one, the way to the sign-in. */
  otherWay?: { hint: string; name: string; onClick: () => void }
}

const signInAgain = { hint: 'or log back in', name: 'Login', onClick: () => restartAt('/logout') }

/** What a member sees where the client, or a part of it, cannot go on. */
export const ErrorScreen = ({
  message,
  showIcon,
  stack,
  showReloadButton,
  otherWay = signInAgain,
}: ErrorScreenProps) => (
  <ErrorPage>
    {showIcon && <Face icon={faFaceFrown} size={5} />}
    <ErrorMessageBox error={message || breakdown} />
    {stack && window.location.hostname === 'localhost' && <Stack>{stack}</Stack>}
    {showReloadButton && (
      <>
        <RecoveryButton onClick={reloadApp}>Reload</RecoveryButton>
        <Hint>{otherWay.hint}</Hint>
        <RecoveryButton onClick={otherWay.onClick}>{otherWay.name}</RecoveryButton>
      </>
    )}
  </ErrorPage>
)
