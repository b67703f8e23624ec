/*
 * Chooses what stands where the fields of a post belong: the failure with a way to try again, a
 * placeholder, or the form with the plugin controls below it. For a scheduled post the controls
 * are made inert and a cover is laid over the whole area.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { FieldsPlace } from '~/_components/Post/FieldsPlace'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PostCoverContextProvider } from '~/_components/Post/PostCover/PostCoverContext'
import { PostFormFields } from '~/_components/Post/PostFormFields'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { PluginControls } from './PluginControls'
import { ScheduledPostCover } from './ScheduledPostCover'

/**
 * The cover is positioned absolutely with an inset of 0 and takes its bounds from this element.
 */
const Area = styled('div')({ position: 'relative' })

/** The fields of the post, once it has come in full. */
export function PostFields({ printableContentRef }: ComponentProps<typeof PluginControls>) {
  const { form, roomId, isFull, error, refetchPost, isScheduledPost } = usePostContextState(
    ({ saved, errorFetching, refetchPost, isScheduledPost }) => ({
      form: saved?.form,
      roomId: saved?.room?.id,
      isFull: !!saved && !saved.cached,
      error: errorFetching,
      refetchPost,
      isScheduledPost,
    }),
  )
  // The error is asked for first, since a post that failed to load isn't full either and would
  // show the placeholder instead of the retry.
  if (error) return <ReadFailure error={error} onRetry={refetchPost} />
  if (!isFull) return <FieldsPlace />
  if (!form) return null
  return (
    <PostCoverContextProvider>
      <Area>
        <PostFormFields formId={form.id} roomId={roomId} />
        <div inert={isScheduledPost}>
          <PluginControls printableContentRef={printableContentRef} />
        </div>
        {isScheduledPost && <ScheduledPostCover />}
      </Area>
    </PostCoverContextProvider>
  )
}
