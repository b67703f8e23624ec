/*
 * Puts the translated title and introduction above the subscriptions, with the introduction in a
 * muted ink derived from the theme's neutral colour.
 */
import { readableInk, styled, TextBody } from 'kits/settings-theme/themeIndex'
import { TopLabel } from '~/_components/Profile/TopLabel'
import { Translate } from '~/_translate/Translate'

const Blurb = styled(TextBody)(({ theme }) => ({
  margin: '0 0.5rem 1rem',
  color: readableInk(theme.color.neutral[400], theme),
}))

export const Header = () => (
  <>
    <TopLabel label={<Translate id="sub_settings_header" />} />
    <Blurb>
      <Translate id="subscription_settings_blurb" />
    </Blurb>
  </>
)
