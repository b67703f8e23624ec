import { usePageCover } from 'kits/react-tools/usePageCover'
import { styled } from 'kits/settings-theme/themeIndex'
import { useLayoutEffect } from 'react'

const Layer = styled('dialog')({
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
export function StyledBlurOverlay() {
  const cover = usePageCover()
  // A dialog that comes next hides the page around itself, and nothing focused may be hidden.
  useLayoutEffect(() => cover.ref.current!.blur(), [cover.ref])
  return <Layer {...cover} aria-label="Please authorize for access." />
}
