import { SkipButton } from '~/_components/SkipButton/SkipButton'
import { Translate } from '~/_translate/Translate'
import { MAIN_ID } from './MainContainer'

/** Past header and menu to the screen. */
export const SkipLink = () => (
  <SkipButton type="button" onClick={() => document.getElementById(MAIN_ID)?.focus()}>
    <Translate id="skip_to_content" defaultText="Skip to content" />
  </SkipButton>
)
