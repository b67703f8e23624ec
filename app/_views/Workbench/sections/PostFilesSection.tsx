/*
 * Lets files and a photo be attached to a post in edit mode, and shows the same files as a reader
 * would see them. The fields write through the reducer of the post context, and the new content
 * comes back from there into the fields, the reading view and the printed summary. The providers
 * for the post, its cover and the uploads under way surround the fields, which read the post
 * context and so must stay beneath it.
 */
import { Button } from 'kits/buttons/Button'
import { FileAttachmentsField, ImagesField } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsField'
import { FileAttachmentsViewMode } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsViewMode'
import type { FileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { showUnfinishedUpload } from '~/_components/Post/InFlightAttachments/showUnfinishedUpload'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { PostCoverContextProvider } from '~/_components/Post/PostCover/PostCoverContext'
import { Code } from '../Code'
import { Section } from '../Section'

function Fields() {
  // Takes `dispatch` from the store without subscribing; the selector below is what makes the
  // component render again.
  const { dispatch } = usePostContextStore().get()
  const { content, hasPendingUploads } = usePostContextState(({ state, hasPendingUploads }) => ({
    content: state.content,
    hasPendingUploads,
  }))
  // Ties a field to the entry of the form with the same name. The optional chaining covers a form,
  // or an entry in it, that does not exist yet; `localValue` is then undefined.
  const field = (name: string) => ({
    name,
    localValue: content.form?.[name]?.value,
    // Sends the one field that changed: a change to the photo dispatches `{ photo: { value } }`
    // and does not mention the plans.
    onChange: (value: unknown) => dispatch({ type: ActionTypes.updateForm, formUpdates: { [name]: { value } } }),
  })
  // An empty list stands in until files are attached. The view below gets copies, so the files
  // held in the store keep their own `draft` and `typeSpecificProps`. In those copies
  // `scormManifestLocation` is `course.xml` for the extension `zip` and false for any other,
  // replacing whatever was there.
  const plans: FileItem[] = content.form?.plans?.value ?? []
  // read as after publication, an archive as a course
  const read = plans.map((file) => ({
    ...file,
    draft: false,
    typeSpecificProps: { ...file.typeSpecificProps, scormManifestLocation: file.extension === 'zip' && 'course.xml' },
  }))
  // In the summary a file with a note becomes a pair and one without just its name: `a.pdf` with
  // the note `old` is printed as name and note, `b.pdf` without one as a plain string. The upload
  // button exists only while uploads are pending.
  return (
    <>
      <FileAttachmentsField
        {...field('plans')}
        label={{ input: 'Plans' }}
        required
        options={{ allow_requirements: 1 }}
      />
      <ImagesField {...field('photo')} label={{ input: 'Photo' }} options={{ max: 1 }} />
      {hasPendingUploads && <Button tertiary text="Show what is uploaded" onClick={() => showUnfinishedUpload()} />}
      <FileAttachmentsViewMode
        fileItems={read}
        showTopSummary
        showEmbed
        showViewReport
        disclaimer="<p>For the <strong>crew</strong> only</p>"
      />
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
