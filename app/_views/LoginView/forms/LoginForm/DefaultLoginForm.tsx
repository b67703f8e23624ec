import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import type { SubmitEventHandler } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { useLoginContext } from '~/_views/LoginView/LoginContext'

interface DefaultLoginFormProps {
  onSubmit: SubmitEventHandler<HTMLFormElement>
  loading: boolean
  error: Error | null
}

export function DefaultLoginForm({ onSubmit, loading, error }: DefaultLoginFormProps) {
  const { hide_password_field } = useAppSettings()
  const { username, setUsername } = useLoginContext()
  const usernameLabel = useTranslate({ id: 'login_msg_email_or_usr' })
  const passwordLabel = useTranslate({ id: 'login_password' })
  const enterPassword = useTranslate({ id: 'enter_password' })
  const logIn = useTranslate({ id: 'log_in' })
  // A tenant may ask for the user name alone, until its server wants the password too.
  const showPassword = !hide_password_field || error?.message === enterPassword

  return (
    <form onSubmit={onSubmit}>
      <Input
        name="username"
        placeholder={usernameLabel}
        aria-label={usernameLabel}
        autoComplete="username"
        required
        padded
        value={username}
        onChange={(event) => setUsername(event.target.value)}
      />
      {showPassword && (
        <Input
          name="password"
          type="password"
          placeholder={passwordLabel}
          aria-label={passwordLabel}
          autoComplete="current-password"
          padded
        />
      )}
      <Button text={logIn} rightIcon={faArrowRight} padded disabled={loading} />
      {error && <ErrorMessageBox error={error} />}
    </form>
  )
}
