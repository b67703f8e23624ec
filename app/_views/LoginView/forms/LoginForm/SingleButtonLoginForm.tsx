/*
 * Offers one button that starts the tenant's single sign-on, without fields for name or password.
 * The hook's response and error go to `FormAuthContainer`, which waits for the sign-on and takes
 * the member in. Links below lead to joining, to the default login form and to the about screen.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import type { SubmitEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { useLoginWithAuthTypeCheck } from '~/_views/LoginView/signIn/useLoginWithAuthTypeCheck'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { Link } from '../Link'

/**
 * Without the parameter `LoginForm` would choose this very form again, and guests could not reach
 * the password fields.
 */
const regularLoginPageRoute = `${loginRoutes.login}?ignoreAlternateVersion=1`

const Heading = styled(T4)({ marginBottom: '1rem', textAlign: 'center' })
/**
 * Stands there without an error too, so its line always separates the button from the other ways
 * in.
 */
const ErrorRow = styled('div')(({ theme }) => ({
  minHeight: '1.5rem',
  marginBottom: '1rem',
  borderBottom: `2px solid ${theme.color.neutral[200]}`,
}))
const Or = styled(T6)({ textAlign: 'center' })
/**
 * Each `Link` centres itself with automatic side margins. In a flex row these would take up the
 * free space and push both links away from the slash, hence the zero.
 */
const LinkRow = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
  '& > a': { margin: 0 },
})

/** For tenants whose members all come in by one single sign-on. */
export function SingleButtonLoginForm() {
  const { loginWithAuthTypeCheck, loading, error, response } = useLoginWithAuthTypeCheck()
  const handleSubmit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    // Only this flag is sent; there is no user name or password to go with it.
    void loginWithAuthTypeCheck({ singleButtonSignOn: 1 })
  }
  return (
    <FormAuthContainer loginResponse={response} error={error}>
      <Heading as="h1">
        <Translate id="login_header" />
      </Heading>
      <form onSubmit={handleSubmit}>
        <Button text={<Translate id="single_button_sign_in" />} center padded disabled={loading} loading={loading} />
        <ErrorRow>{error && <FormError error={error} />}</ErrorRow>
      </form>
      <Or>
        <Translate id="or" />
      </Or>
      <LinkRow>
        <Link to={loginRoutes.join}>
          <Translate id="join" />
        </Link>
        /
        <Link to={regularLoginPageRoute}>
          <Translate id="login_as_guest" />
        </Link>
      </LinkRow>
      <Link to={loginRoutes.about}>
        <Translate id="about_us" />
      </Link>
    </FormAuthContainer>
  )
}
