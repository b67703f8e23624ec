/*
 * Connects the rich text editor to the composer's shared state. The editor is mounted before it is
 * used: while `isFormatted` is false it has no height and its changes are not passed on. Once the
 * context says that it holds the text, it takes its place in the layout and reports through
 * `setModelState`.
 */
import { isMobile } from 'kits/session-native/device'
import { styled } from 'kits/settings-theme/themeIndex'
import type { FormEvent } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { useChatInputContext } from './ChatInputContext'
import { useFieldTexts } from './useFieldTexts'

const Place = styled('div')({
  flex: 1,
  minWidth: 0,
  overflowWrap: 'anywhere',
  // it has to be drawn to take the focus
  '&[data-is-coming]': { position: 'absolute', width: '100%', height: 0, overflow: 'hidden' },
})

/** Takes a message as formatted text. Until it has the focus, it can't be seen. */
export function ChatFormatTextInput({ isWaitedFor }: { isWaitedFor: boolean }) {
  const { roomId, isFormatted, formattedText, setModelState, setIsBlank, resetModel, sendMessage, onKeyPress } =
    useChatInputContext()
  const texts = useFieldTexts()
  /** What the editor reports comes later. */
  const noteWords = ({ target }: FormEvent) => {
    // Input events from other fields inside the editor bubble up to here too, and only editable
    // content may decide whether the message is blank. Spaces alone count as blank.
    if (target instanceof HTMLElement && target.isContentEditable) setIsBlank(!target.textContent.trim())
  }
  // `|| undefined` removes the attribute: React would write `false` out as "false", and
  // `[data-is-coming]` would still match. An editor that is waited for must not be inert, or it
  // couldn't take the focus. Without `onChange` until then, it can't overwrite what is typed in
  // the plain field.
  return (
    <Place onInput={noteWords} data-is-coming={!isFormatted || undefined} inert={!isFormatted && !isWaitedFor}>
      <CustomEditor
        roomId={roomId}
        value={formattedText}
        onChange={isFormatted ? setModelState : undefined}
        onKeyPress={onKeyPress}
        onEnterPress={(_, html) => sendMessage(html)}
        disableEnter
        resetModel={resetModel}
        pluginConfig={
          isMobile() ? { emojiEnabled: false, imageEnabled: false } : { emojiEnabled: true, imageEnabled: false }
        }
        autofocus={isWaitedFor && 'always'}
        isBegun={!isFormatted}
        {...texts}
        toolbarBottom
        hasDefaultMinHeight={false}
        hasMaxHeight
        enableRoomImagePasteFormatter
      />
    </Place>
  )
}
