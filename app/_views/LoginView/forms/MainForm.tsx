/*
 * Shows the start screen with a login button, a link for those without an account, and a link to
 * the about screen if the tenant has such a text. The container around them takes in a member
 * whose sign-on ends elsewhere.
 */
import { isGenericAppBuild } from 'kits/session-native/mainDomain'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useNavigate } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { FormButton } from './FormButton'
import { FormAuthContainer } from './FormContainer/FormAuthContainer'
import { Link } from './Link'

const Column = styled('div')({ width: '12rem', maxWidth: '100%', margin: '0 auto' })

/** Where the phone client starts: the ways in. */
export function MainForm() {
  const { about_us } = useAppSettings()
  const navigate = useNavigate()
  // Decides both ways in: a generic build leads to `find` and `access`, any other straight to
  // `login` and `join`.
  const isGeneric = isGenericAppBuild()
  return (
    <FormAuthContainer>
      <Column>
        <FormButton
          text={<Translate id="log_in" />}
          onClick={() => void navigate(isGeneric ? loginRoutes.find : loginRoutes.login)}
        />
        <Link to={isGeneric ? loginRoutes.access : loginRoutes.join}>
          <Translate id={isGeneric ? 'get_access' : 'join_now'} />
        </Link>
        {about_us && (
          <Link to={loginRoutes.about}>
            <Translate id="about_us" />
          </Link>
        )}
      </Column>
    </FormAuthContainer>
  )
}
export default MainForm
