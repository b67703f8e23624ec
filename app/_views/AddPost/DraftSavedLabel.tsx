import { keyframes } from '@emotion/react'
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { StatusLine } from './StatusLine'

const fadeOut = keyframes({ to: { opacity: 0 } })
const Fading = styled('span')({ animation: `${fadeOut} 5s forwards` })

/** Fades as soon as it is drawn. */
export const DraftSavedLabel = () => (
  <Fading>
    <StatusLine icon={faCheck} color={useTheme().color.primary}>
      Draft Saved!
    </StatusLine>
  </Fading>
)
