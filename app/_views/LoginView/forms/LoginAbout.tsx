/*
 * Shows the tenant's `about_us` text in the signed-out card, with a link back. Nothing is
 * submitted here, but the card is still a `FormAuthContainer`, so a member whose sign-on ends
 * elsewhere is taken in from this screen too.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { Translate } from '~/_translate/Translate'
import { FormAuthContainer } from './FormContainer/FormAuthContainer'
import { Link } from './Link'

const About = styled(TextBody)({ marginBottom: '0.5rem' })

/** What the tenant tells visitors about itself. */
export function LoginAbout() {
  const { about_us } = useAppSettings()
  return (
    <FormAuthContainer>
      <About as="div">
        <MessageHTMLContent textContent={about_us} />
      </About>
      <Link goBack>
        <Translate id="back_arrows" />
      </Link>
    </FormAuthContainer>
  )
}
export default LoginAbout
