/*
 * Wraps content in a div that opens the long-press menu, anchored to that div.
 */
import { type ComponentProps, useState } from 'react'
import { ChatMessageLongPressMenu, type ChatMessageLongPressMenuProps } from './ChatMessageLongPressMenu'
import { useLongPress } from './useLongPress'

interface HeldPartProps
  extends Pick<ChatMessageLongPressMenuProps, 'messageId' | 'onEdit'>,
    Omit<ComponentProps<'div'>, 'onClick'> {
  isActive: boolean
}

/** Part of an own message: a long press on it opens the message's menu. */
export function HeldPart({ messageId, onEdit, isActive, ...part }: HeldPartProps) {
  // The pressed element is also the open state: null means closed.
  const [anchorEl, setAnchorEl] = useState<HTMLElement | null>(null)
  const press = useLongPress(setAnchorEl)
  // Spreading false adds nothing, so an inactive part is a plain div. The press handlers come last
  // and replace handlers of the same name in the other props.
  return (
    <>
      <div {...part} {...(isActive && { 'data-is-held': true, ...press })} />
      {anchorEl && <ChatMessageLongPressMenu {...{ messageId, onEdit, anchorEl }} onClose={() => setAnchorEl(null)} />}
    </>
  )
}
