import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { StatusLine } from './StatusLine'

/** Without a style sheet: a new animation in one has the browser lay out the whole page, while the member types. */
const fadeOut = (label: HTMLElement | null) =>
  void label?.animate?.({ opacity: 0 }, { duration: 5000, fill: 'forwards' })

/** Fades as soon as it is drawn. */
export const DraftSavedLabel = () => (
  <span ref={fadeOut}>
    <StatusLine icon={faCheck} color={useTheme().color.primary}>
      <Translate id="draft_saved" defaultText="Draft Saved!" />
    </StatusLine>
  </span>
)
