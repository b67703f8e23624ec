import { useState } from 'react'
import { TextareaAddEditMode } from '~/_components/Post/fieldTypes/PostTextarea/TextareaAddEditMode'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { RichTextContent as ShownText } from '~/plugins/HomePage/components/RichTextContent'
import { EditItemButton } from '../EditItemButton'
import { EndButtons } from '../EndButtons'
import { useOpenItem } from '../useOpenItem'
import { type ItemProps, withBuildComponentWrapper } from '../withBuildComponentWrapper'

/** A text with pictures. */
export const RichTextContent = withBuildComponentWrapper((item: ItemProps) => {
  const { id, textContent = '', inlineAttachments } = item
  const { isEditing, card, fields, editButton, edit, change, isCancelled, done, cancel } = useOpenItem(item, [
    'textContent',
  ])
  const [cancelled, setCancelled] = useState(0)
  return (
    <div ref={card}>
      {/* It goes on with pictures that are on their way when the text is done, and gives up those of a cancelled one. */}
      <InFlightAttachmentsContextProvider key={cancelled} mode={ModeTypes.edit}>
        {isEditing ? (
          <div ref={fields} tabIndex={-1} style={{ outline: 0 }}>
            <TextareaAddEditMode
              name={id}
              value={textContent}
              savedAttachments={inlineAttachments}
              onChange={(html) => change(() => ({ textContent: html }))}
              onImageInsert={(image) =>
                change(({ inlineAttachments = [] }) => ({ inlineAttachments: [...inlineAttachments, image] }))
              }
              isStillWanted={() => !isCancelled()}
            />
            <EndButtons
              done={done}
              cancel={() => {
                cancel()
                setCancelled((count) => count + 1)
              }}
            />
          </div>
        ) : (
          <>
            <div inert>
              <ShownText {...{ textContent, inlineAttachments }} />
            </div>
            <EditItemButton ref={editButton} onClick={edit} />
          </>
        )}
      </InFlightAttachmentsContextProvider>
    </div>
  )
})
