import { PageCover } from 'kits/react-tools/PageCover'
import { styled } from 'kits/settings-theme/themeIndex'

const Layer = styled(PageCover)({
  boxSizing: 'border-box',
  width: '100vw',
  maxWidth: 'none',
  height: '100vh',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  outline: 0,
  background: 'none',
  backdropFilter: 'blur(0.5rem)',
  WebkitBackdropFilter: 'blur(0.5rem)', // the phone shell's web view may know only this name
  '&::backdrop': { background: 'none' },
})

/** Blurs all of the page and keeps everybody from it. */
export const StyledBlurOverlay = () => <Layer aria-label="Please authorize for access." />
