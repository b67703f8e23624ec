/*
 * Draws the body of a post from its form: the title of a new post, the form's fields, then
 * mentions, hashtags, notifications and files. The form comes from the post itself if it holds the
 * right one, and otherwise from the server. Until there is one, a placeholder or an error with a
 * button to ask again takes the place of the body. What follows the fields depends on the form's
 * options and on whether the post is private, and the contexts for mentions, hashtags and files
 * wrap the whole body, so that the fields can use them too.
 */
import { pick } from 'es-toolkit'
import { Button } from 'kits/buttons/Button'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Skeleton } from 'kits/loaders/Skeleton'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { Column, styled, T7 } from 'kits/settings-theme/themeIndex'
import { MissingFiles } from '~/_components/FilesLeftOut/FilesLeftOut'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { useForm } from '~/graphql/hooks/forms/query/useForm'
import { FieldComponent } from './FieldComponent'
import { FieldsPlace } from './FieldsPlace'
import { GlobalAttachmentsContextProvider } from './GlobalAttachments/GlobalAttachmentsContext'
import { GlobalHashtag } from './GlobalMentionAndHashtag/GlobalHashtag'
import { GlobalMention } from './GlobalMentionAndHashtag/GlobalMention'
import { GlobalMentionAndHashtagContextProvider } from './GlobalMentionAndHashtag/GlobalMentionAndHashtagContext'
import { NotificationsSection } from './NotificationsSection/NotificationsSection'
import { withNotificationsSectionContextProvider } from './NotificationsSection/NotificationsSectionContext'
import { usePostContextState } from './PostContext/PostContext'
import { ModeTypes } from './PostContext/types'
import { PostFileAttachments } from './PostFileAttachments/PostFileAttachments'
import { getFieldElementId } from './shouldShow'
import { TitleInput } from './TitleInput'

/**
 * The negative delay starts the fade 50 of its 200 ms in. Wrappers without visible content are
 * taken out of the layout, since even an empty child of a flex column would add a `gap` of 1rem.
 */
const Body = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  animation: `${fadeIn} 200ms -50ms`, // half seen from the start: after its placeholder, an empty card would be a flicker
  '@media (prefers-reduced-motion: reduce)': { animation: 'none' },
  // fields that show nothing take no space
  '& > .show-hide-wrapper:not(:has(:not(.show-hide-wrapper, :empty)))': { display: 'none' },
})

interface PostFormFieldsProps {
  formId: number
  /** Private posts have none. */
  roomId?: number
}

/** The body of a post, to be read or written: the fields of its form, and what every post has. */
export const PostFormFields = withNotificationsSectionContextProvider(function PostFormFields({
  formId,
  roomId,
}: PostFormFieldsProps) {
  const { loading, data, refetch } = useForm({ formId })
  // The post may still hold the form of another `formId`; that one is passed over, as its fields
  // wouldn't belong here.
  const { mode, isPrivate, held, removedFields, missingFiles } = usePostContextState((post) => ({
    ...pick(post, ['mode', 'isPrivate', 'removedFields', 'missingFiles']),
    held: post.form?.id === formId ? post.form : undefined,
  }))
  // The form that the post holds wins over the fetched one, so the fields can be drawn while the
  // request is under way, and also if it fails.
  const form = held ?? data
  // The placeholder is for the case that there is nothing to draw yet. Showing it whenever
  // `loading` is true would unmount the fields, and with them their focus and local state.
  if (!form && loading)
    return (
      <Skeleton text={<Translate id="loading_post_details" defaultText="Loading post details" />}>
        <FieldsPlace />
      </Skeleton>
    )
  // Reached when the request has ended without a form, be it by an error or an empty answer. A
  // retry that fails is caught, since this message already tells of it.
  if (!form)
    return (
      <Column align="start">
        <ErrorMessageBox>
          <Translate id="form_not_loaded" defaultText="The form of this post could not be loaded." />
        </ErrorMessageBox>
        <Button
          tertiary
          withBorder
          width="fit-content"
          text={<Translate id="try_again" />}
          onClick={() => void refetch().catch(() => {})}
        />
      </Column>
    )
  // A form without options switches nothing off: all three are undefined, and the sections appear.
  const { disableMentions, disableHashtags, disableGlobalAttachments } = form.options ?? {}
  // Each field has an error boundary of its own, so one that throws while drawing leaves the
  // others usable. A field listed in `removedFields` is still drawn, with a notice below it. A
  // private post gets no mentions, hashtags or notifications whatever the form says, while its
  // files depend on the form alone. Mentions and hashtags sit in two wrappers, so a rule for the
  // mode and one for the room can both hide them: in room 1 a new post has `global-mention-add`
  // around `mention-room-id-1-mode-add`.
  return (
    <GlobalMentionAndHashtagContextProvider>
      <GlobalAttachmentsContextProvider>
        <Body>
          <MissingFiles names={missingFiles} />
          {mode === ModeTypes.add && <TitleInput formId={formId} />}
          {form.fields?.map((field) => (
            <ErrorBoundary key={field.id}>
              <ShowHideWrapper id={getFieldElementId(field.id, roomId, mode)} variant="inner">
                <FieldComponent field={field} />
                {removedFields.includes(field.name ?? '') && (
                  <T7 role="status">
                    <Translate
                      id="field_has_left_form"
                      defaultText="This field is no longer available. Readers may not see what stands here."
                    />
                  </T7>
                )}
              </ShowHideWrapper>
            </ErrorBoundary>
          ))}
          {!isPrivate && !disableMentions && (
            <ShowHideWrapper id={`global-mention-${mode}`} variant="outer">
              <ShowHideWrapper id={`mention-room-id-${roomId}-mode-${mode}`} variant="inner">
                <GlobalMention />
              </ShowHideWrapper>
            </ShowHideWrapper>
          )}
          {!isPrivate && !disableHashtags && (
            <ShowHideWrapper id={`global-hashtag-${mode}`} variant="outer">
              <ShowHideWrapper id={`hashtag-room-id-${roomId}-mode-${mode}`} variant="inner">
                <GlobalHashtag />
              </ShowHideWrapper>
            </ShowHideWrapper>
          )}
          {!isPrivate && <NotificationsSection roomId={roomId} />}
          {!disableGlobalAttachments && <PostFileAttachments />}
        </Body>
      </GlobalAttachmentsContextProvider>
    </GlobalMentionAndHashtagContextProvider>
  )
})
