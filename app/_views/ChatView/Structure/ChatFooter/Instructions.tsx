import { fadeIn } from 'kits/settings-theme/FadeIn'
import { styled, T7 } from 'kits/settings-theme/themeIndex'

const Hints = styled(T7)(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0 1rem',
  height: '1rem', // where there is no room for both beside the names of members, the first is enough
  overflow: 'hidden',
  color: theme.color.neutral[500],
  fontWeight: 400,
  animation: `${fadeIn} 0.2s`,
}))

/** Tells which keys send a message and which go on in a new line. */
export const Instructions = () => (
  <Hints>
    <span>
      <b>Return</b>&nbsp;to send
    </span>
    <span>
      <b>Shift + Return</b>&nbsp;to add a new line
    </span>
  </Hints>
)
