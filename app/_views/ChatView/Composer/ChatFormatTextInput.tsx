import { isMobile } from 'kits/session-native/device'
import { styled } from 'kits/settings-theme/themeIndex'
import type { FormEvent } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { useChatInputContext } from './ChatInputContext'
import { useFieldTexts } from './useFieldTexts'

const Place = styled('div')({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })

/** Takes a message as formatted text. */
export function ChatFormatTextInput() {
  const { roomId, modelState, setModelState, setIsBlank, takesFocus, resetModel, sendMessage, onKeyPress } =
    useChatInputContext()
  const texts = useFieldTexts()
  /** What the editor reports comes later. */
  const noteWords = ({ target }: FormEvent) => {
    if (target instanceof HTMLElement && target.isContentEditable) setIsBlank(!target.textContent.trim())
  }
  return (
    <Place onInput={noteWords}>
      <CustomEditor
        roomId={roomId}
        value={modelState}
        onChange={setModelState}
        onKeyPress={onKeyPress}
        onEnterPress={(_, html) => sendMessage(html)}
        disableEnter
        resetModel={resetModel}
        pluginConfig={
          isMobile() ? { emojiEnabled: false, imageEnabled: false } : { emojiEnabled: true, imageEnabled: false }
        }
        autofocus={takesFocus && !isMobile() && 'always'}
        {...texts}
        toolbarBottom
        hasDefaultMinHeight={false}
        hasMaxHeight
        enableRoomImagePasteFormatter
      />
    </Place>
  )
}
