import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { CONFIG } from '~/config/config'

const TermsLink = styled('a')(({ theme: { color } }) => ({
  // The text itself has only a tint, so that it can be read whatever the tenant's colour is.
  color: `color-mix(in srgb, ${color.primary} 20%, ${color.neutral[600]})`,
  textDecoration: `underline 2px ${color.primary}`,
  textUnderlineOffset: 3,
}))

/** The form isn't sent before the box is ticked. */
export function AgreeToTerms() {
  const handleClick = (event: MouseEvent) => {
    event.preventDefault()
    openExternal(CONFIG.termsUrl)
  }
  const label = (
    <>
      <Translate id="agree_terms" />
      <TermsLink href={CONFIG.termsUrl} onClick={handleClick}>
        <Translate id="terms" />
      </TermsLink>
    </>
  )
  return <Checkbox label={label} inlineLabel required padded />
}
