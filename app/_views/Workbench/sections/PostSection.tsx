/*
 * Shows a whole post and lets it be edited and published. The post is fetched by the id in the
 * address and given to a post context, under which the title, the fields and the buttons work on
 * shared state. Publishing validates first, then sends the content, and returns to reading only if
 * that succeeds. Errors either go to the fields as validation errors or appear as one general
 * message.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { decodeReferences } from 'kits/content/decodeReferences'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useState } from 'react'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { RequiredFieldsContextProvider } from '~/_components/Post/PostContext/RequiredFieldsContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { PostCoverContextProvider } from '~/_components/Post/PostCover/PostCoverContext'
import { PostFormFields } from '~/_components/Post/PostFormFields'
import { TitleInput } from '~/_components/Post/TitleInput'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { usePost, usePublishPost } from '~/graphql/hooks/posts/postsHooksIndex'
import { Section } from '../Section'

const Row = styled('div')({ display: 'flex', gap: '0.5rem' })

function PostWithFields() {
  // The store itself is kept for `publish`, which needs values as they are at the click. The
  // selector after it picks the parts whose change has to redraw the component.
  const post = usePostContextStore()
  const { mode, saved, isPostEdited, setMode } = usePostContextState(({ mode, saved, isPostEdited, setMode }) => ({
    mode,
    saved,
    isPostEdited,
    setMode,
  }))
  const { publishPost } = usePublishPost()
  const [error, setError] = useState('')
  // Covers the time before the post is there, and a post without a form. It has to follow all the
  // hooks above, since React needs them called in the same order on each render.
  if (!saved?.form) return null

  const publish = async () => {
    // Read at the click and not at render, so the latest state is used though the component
    // doesn't subscribe to it. `state` is a snapshot from this moment, whereas `getSentContent` is
    // called after validation has finished.
    const { validatePost, translateAndSetValidationErrors, getSentContent, state, drafts, notifyPolicy } = post.get()
    setError('')
    // Validation, sending and the change of mode form one callback, so `drafts.alone` covers them
    // as a unit. Moving a step out would let it run outside of that.
    await drafts.alone(async () => {
      // A failed validation ends here without the general message, and the post stays in edit
      // mode.
      if (!(await validatePost())) return
      const { folderId, roomId } = state
      try {
        // Folder and room are sent together or not at all. With folder 7 and room 3 both are
        // added; without a folder the spread adds nothing, even if a room is set.
        await publishPost({
          postId: saved.id,
          content: getSentContent(),
          notifyPolicy,
          ...(folderId && { folderId, roomId }),
        })
        // Comes after the awaited call, so a refused post stays open for editing.
        setMode(ModeTypes.view)
      } catch (failure) {
        // The general message is for failures that could not be turned into validation errors; for
        // the others the function returns something truthy and no box appears.
        if (!translateAndSetValidationErrors(failure)) setError('Error publishing post.')
      }
    })
  }
  const isEdit = mode === ModeTypes.edit
  // A title may hold character references such as `&amp;`. React prints strings as they are, so
  // the heading has to decode them first. Publishing stays disabled until the post counts as
  // edited.
  return (
    <>
      {isEdit ? <TitleInput formId={saved.form.id} /> : <T3 as="h3">{decodeReferences(saved.content?.title ?? '')}</T3>}
      <PostFormFields formId={saved.form.id} roomId={saved.room?.id} />
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
      <Row>
        {isEdit && <Button text="Publish changes" width="fit-content" disabled={!isPostEdited} onClick={publish} />}
        <Button
          text={isEdit ? 'Discard changes' : 'Edit'}
          secondary
          width="fit-content"
          onClick={() => setMode(isEdit ? ModeTypes.view : ModeTypes.edit)}
        />
      </Row>
    </>
  )
}

/**
 * A component of its own because the mode must be read beneath the post context, which
 * `PostSection` itself renders and so can't read. The selector returns the mode alone.
 */
function Uploads({ children }: { children: ReactNode }) {
  const mode = usePostContextState((post) => post.mode)
  return <InFlightAttachmentsContextProvider mode={mode}>{children}</InFlightAttachmentsContextProvider>
}

/** A post with all its fields, to be read and edited: that with the id `postId` of the address. */
export function PostSection() {
  // Without the parameter post 1 is shown; `postId=12` gives the number 12.
  const postId = Number(useQueryParams().postId ?? 1)
  const { data, loading, error, refetch } = usePost({ postId })
  // The providers are mounted even before there is a post. Until then, and for data with a
  // `cached` key, `savedPost` is null, and the content beneath draws nothing while the context has
  // no saved form.
  return (
    <Section title="Post" isWide>
      <PostContextProvider
        mode={ModeTypes.view}
        savedPost={data && !('cached' in data) ? data : null}
        isPrivate={!!data?.isPrivate}
        loading={loading}
        error={error}
        refetchPost={refetch}
      >
        <RequiredFieldsContextProvider>
          <Uploads>
            <PostCoverContextProvider>
              <PostWithFields />
            </PostCoverContextProvider>
          </Uploads>
        </RequiredFieldsContextProvider>
      </PostContextProvider>
    </Section>
  )
}
