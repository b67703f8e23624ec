import { Button } from 'kits/buttons/Button'
import { FileAttachmentsField, ImagesField } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsField'
import { FileAttachmentsViewMode } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsViewMode'
import type { FileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import { PdfPreviewButton } from '~/_components/Post/fieldTypes/FileAttachments/FilePreview/PdfPreviewButton'
import { ScormPreviewViewMode } from '~/_components/Post/fieldTypes/FileAttachments/FilePreview/ScormPreviewViewMode'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { showUnfinishedUpload } from '~/_components/Post/InFlightAttachments/showUnfinishedUpload'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { PostCoverContextProvider } from '~/_components/Post/PostCover/PostCoverContext'
import { Code } from '../Code'
import { Section } from '../Section'

function Fields() {
  const { dispatch } = usePostContextStore().get()
  const { content, hasPendingUploads } = usePostContextState(({ state, hasPendingUploads }) => ({
    content: state.content,
    hasPendingUploads,
  }))
  const field = (name: string) => ({
    name,
    localValue: content.form?.[name]?.value,
    onChange: (value: unknown) => dispatch({ type: ActionTypes.updateForm, formUpdates: { [name]: { value } } }),
  })
  const plans: FileItem[] = content.form?.plans?.value ?? []
  const endingOn = (ending: string) => plans.find(({ extension }) => extension === ending)
  const [document, course] = [endingOn('pdf'), endingOn('zip')]
  return (
    <>
      <FileAttachmentsField
        {...field('plans')}
        label={{ input: 'Plans' }}
        required
        options={{ allow_requirements: 1 }}
      />
      <ImagesField {...field('photo')} label={{ input: 'Photo' }} options={{ max: 1 }} />
      {hasPendingUploads && (
        <Button type="button" tertiary text="Show what is uploaded" onClick={() => showUnfinishedUpload()} />
      )}
      <FileAttachmentsViewMode fileItems={plans.map((file) => ({ ...file, draft: false }))} />
      {document?.url && <PdfPreviewButton url={document.url} />}
      {course && <ScormPreviewViewMode fileItem={course} />}
      <Code
        value={{
          plans: plans.map(({ name, note }) => (note ? [name, note] : name)),
          cover: content.coverAttachmentId,
        }}
      />
    </>
  )
}

export const PostFilesSection = () => (
  <Section title="Files of a post">
    <PostContextProvider mode="edit">
      <PostCoverContextProvider>
        <InFlightAttachmentsContextProvider mode="edit">
          <Fields />
        </InFlightAttachmentsContextProvider>
      </PostCoverContextProvider>
    </PostContextProvider>
  </Section>
)
