import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { MAIN_ID } from './MainContainer'

const Button = styled('button')(({ theme: { color, shadow } }) => ({
  position: 'fixed',
  top: '0.5rem',
  left: '0.5rem',
  zIndex: 3000,
  padding: '0.75rem 1rem',
  border: 0,
  borderRadius: 6,
  background: color.white,
  boxShadow: shadow.big,
  color: color.neutral[600],
  font: 'inherit',
  fontWeight: 600,
  '&:not(:focus-visible)': { transform: 'translateY(-200%)' },
}))

/** For the keyboard: past header and menu to the screen. Seen only while it has the focus. */
export const SkipLink = () => (
  <Button type="button" onClick={() => document.getElementById(MAIN_ID)?.focus()}>
    <Translate id="skip_to_content" defaultText="Skip to content" />
  </Button>
)
