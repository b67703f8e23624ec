import Popover from '@mui/material/Popover'
import { Loader } from 'kits/loaders/Loader'
import { lazyPart } from 'kits/loaders/lazyPart'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { flushSync } from 'react-dom'
import { emojiHTML } from '../autocomplete/insertedHTML'
import type { EditorEngine } from '../engine/EditorEngine'

const EmojiPicker = lazyPart(() => import('./EmojiPicker'), <Loader size={60} />)

/** Of its full size from the start, so that it opens where it stays. */
const Frame = styled('div')(({ theme }) => ({
  position: 'relative',
  width: 'min(22rem, 100vw - 2rem)',
  height: 'min(26rem, 100dvh - 2rem)',
  background: theme.color.neutral[600],
  color: theme.color.white,
  // some devices draw them as plain text
  '[data-epr-part=emoji]': { color: 'inherit' },
}))

interface EmojiPopupProps {
  engine: EditorEngine
  /** The toolbar's button. */
  anchor: HTMLElement
  toolbarBottom: boolean
  onClose: () => void
}

/** Puts the chosen emoji at the caret. */
export function EmojiPopup({ engine, anchor, toolbarBottom, onClose }: EmojiPopupProps) {
  const [place] = useState(() => {
    const { left, width, top, bottom } = anchor.getBoundingClientRect()
    return { left: left + width / 2, top: toolbarBottom ? top + 10 : bottom - 10 }
  })

  const close = () => {
    flushSync(onClose) // it holds the focus as long as it is there
    engine.focus()
  }
  const choose = (emoji: string) => {
    close()
    engine.insertHTML(emojiHTML(emoji))
  }

  return (
    <Popover
      open
      onClose={close}
      anchorReference="anchorPosition"
      anchorPosition={place}
      transformOrigin={{ vertical: toolbarBottom ? 'bottom' : 'top', horizontal: 'center' }}
      transitionDuration={150}
      disableRestoreFocus
      style={{ zIndex: 16_000 }} // above every modal
      slotProps={{ paper: { role: 'dialog', 'aria-label': 'Emoji' } }}
    >
      <Frame>
        <EmojiPicker onChoose={choose} />
      </Frame>
    </Popover>
  )
}
