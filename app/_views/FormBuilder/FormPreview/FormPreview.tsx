import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Column, styled, T4 } from 'kits/settings-theme/themeIndex'
import { memo, useDeferredValue } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { GlobalAttachmentsContextProvider } from '~/_components/Post/GlobalAttachments/GlobalAttachmentsContext'
import { GlobalHashtag } from '~/_components/Post/GlobalMentionAndHashtag/GlobalHashtag'
import { GlobalMention } from '~/_components/Post/GlobalMentionAndHashtag/GlobalMention'
import { GlobalMentionAndHashtagContextProvider } from '~/_components/Post/GlobalMentionAndHashtag/GlobalMentionAndHashtagContext'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { PostCoverContextProvider } from '~/_components/Post/PostCover/PostCoverContext'
import { PostFileAttachments } from '~/_components/Post/PostFileAttachments/PostFileAttachments'
import { SearchTrialProvider } from '~/_components/Search/SearchContext'
import { Translate } from '~/_translate/Translate'
import { type BuilderField, useShownForm } from '../FormBuilderContext'
import { FormPreviewPlace } from './FormPreviewPlace'
import { FormPreviewToggle } from './FormPreviewToggle'
import { PreviewFieldComponent } from './PreviewFieldComponent'

const Fields = styled(Card)({ gap: 0, padding: '0.5rem 0' })
/** Its space lies within: a row that is out of sight cuts off what sticks out of it, such as the ring of the focus. */
const Row = styled('div')({
  padding: '0.5rem 1rem',
  '&:not(:has(:not(:empty)))': { display: 'none' }, // the field shows nothing in this mode
})

/** Draws anew only for changes of its own field. */
const PreviewRow = memo(function PreviewRow({ fieldId }: { fieldId: BuilderField['id'] }) {
  const field = useShownForm(({ shownForm }) => shownForm.fields.find(({ id }) => id === fieldId))
  return (
    <Row>
      {field && (
        <ErrorBoundary>
          <PreviewFieldComponent field={field} />
        </ErrorBoundary>
      )}
    </Row>
  )
})

function PreviewFields() {
  const ids = useShownForm(({ shownForm }) => shownForm.fields.map(({ id }) => id))
  return (
    <GlidingRows ids={ids}>
      {ids.map((id) => (
        <PreviewRow key={id} fieldId={id} />
      ))}
    </GlidingRows>
  )
}

/** What every post has beside its fields. Readers and searches meet it whatever the form says. */
function PostWideBlocks({ mode }: { mode: ModeTypes }) {
  const options = useShownForm(({ shownForm }) => shownForm.options)
  const { disableMentions, disableHashtags, disableGlobalAttachments } = mode === ModeTypes.edit ? options : {}
  return (
    <>
      <Row>{!disableMentions && <GlobalMention />}</Row>
      <Row>{!disableHashtags && <GlobalHashtag />}</Row>
      <Row>{!disableGlobalAttachments && <PostFileAttachments />}</Row>
    </>
  )
}

/** A post of the form that is never stored: what is entered here stays here. */
const PreviewPost = memo(function PreviewPost({ mode }: { mode: ModeTypes }) {
  return (
    <PostContextProvider mode={mode}>
      <InFlightAttachmentsContextProvider mode={mode} sendsNothing>
        <PostCoverContextProvider>
          <GlobalMentionAndHashtagContextProvider>
            <GlobalAttachmentsContextProvider>
              <SearchTrialProvider>
                <PreviewFields />
                <PostWideBlocks mode={mode} />
              </SearchTrialProvider>
            </GlobalAttachmentsContextProvider>
          </GlobalMentionAndHashtagContextProvider>
        </PostCoverContextProvider>
      </InFlightAttachmentsContextProvider>
    </PostContextProvider>
  )
})

/** The form that is being built, as members will meet it. */
export function FormPreview() {
  // A long form takes its time: meanwhile the page goes on, and the toggle has moved already.
  const mode = useDeferredValue(
    useShownForm(({ modeType }) => modeType),
    null,
  )
  return (
    <Column as="section">
      <T4 as="h2">
        <Translate id="form_preview" />
      </T4>
      <FormPreviewToggle />
      {mode ? (
        <Fields>
          <PreviewPost key={mode} mode={mode} />
        </Fields>
      ) : (
        <FormPreviewPlace />
      )}
    </Column>
  )
}
