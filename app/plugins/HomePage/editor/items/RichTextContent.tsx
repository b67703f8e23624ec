import { useIsGone } from 'kits/react-tools/useIsGone'
import { useAction } from 'kits/toasts/toastIndex'
import { useContext, useEffect } from 'react'
import { TextareaAddEditMode } from '~/_components/Post/fieldTypes/PostTextarea/TextareaAddEditMode'
import {
  InFlightAttachmentsContext,
  InFlightAttachmentsContextProvider,
  useInFlightAttachments,
} from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { waitForUploads } from '~/_components/Post/InFlightAttachments/waitForUploads'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { RichTextContent as ShownText } from '~/plugins/HomePage/components/RichTextContent'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { EditItemButton } from '../EditItemButton'
import { EndButtons } from '../EndButtons'
import { useOpenItem } from '../useOpenItem'
import { type ItemProps, withBuildComponentWrapper } from '../withBuildComponentWrapper'

/** "Done" waits for pictures: one that can't be stored shows why only where the text is written. */
function EndOfText({ cancel, done }: Record<'cancel' | 'done', () => void>) {
  const uploads = useContext(InFlightAttachmentsContext)
  const hasUploads = useInFlightAttachments((state) => state.hasPendingFileUploads)
  const { noteUpload } = usePluginSettings()!
  useEffect(() => {
    if (hasUploads) noteUpload(waitForUploads(uploads))
  }, [hasUploads, uploads, noteUpload])

  const { run, running } = useAction({ failure: 'toast' })
  const isGone = useIsGone()
  const finish = () =>
    run(() =>
      waitForUploads(uploads).then(
        () => isGone.current || done(),
        () => {},
      ),
    )
  return <EndButtons cancel={cancel} done={finish} isEnding={running} />
}

/** A text with pictures. */
export const RichTextContent = withBuildComponentWrapper(({ id, textContent = '', inlineAttachments }: ItemProps) => {
  const { isEditing, card, fields, editButton, edit, change, done, cancel } = useOpenItem(id, ['textContent'])
  return (
    <div ref={card}>
      {isEditing ? (
        <InFlightAttachmentsContextProvider mode={ModeTypes.edit}>
          <div ref={fields} tabIndex={-1}>
            <TextareaAddEditMode
              autofocus="always"
              value={textContent}
              savedAttachments={inlineAttachments}
              onChange={(html) => change(() => ({ textContent: html }))}
              onImageInsert={(image) =>
                change(({ inlineAttachments = [] }) => ({ inlineAttachments: [...inlineAttachments, image] }))
              }
            />
            <EndOfText {...{ cancel, done }} />
          </div>
        </InFlightAttachmentsContextProvider>
      ) : (
        <>
          <div inert>
            <ShownText {...{ textContent, inlineAttachments }} />
          </div>
          <EditItemButton ref={editButton} onClick={edit} />
        </>
      )}
    </div>
  )
})
