/*
 * Shows chosen parts of a post as somebody else has published it, while the member's own edit
 * stays open. TheirVersion wraps them in a second post store, filled from that version and set to
 * view mode, so that the ordinary components below read it instead of the edit. Each part key then
 * goes two ways: PartName makes the heading from it and TheirPart the content. Both look fields up
 * in the form of the post being edited.
 */
import { noop } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { createStore } from 'kits/react-tools/createStore'
import { Column, styled, T6, TextBody } from 'kits/settings-theme/themeIndex'
import { useId, useState } from 'react'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { EventDatetimeViewMode } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetimeViewMode'
import { ViewerInputAddEditMode } from '~/_components/Post/fieldTypes/ViewerInput/ViewerInputAddEditMode'
import { GlobalAttachmentsContextProvider } from '~/_components/Post/GlobalAttachments/GlobalAttachmentsContext'
import { PLACE } from '~/_components/Post/PostContext/createSharedEdit'
import { isMissing } from '~/_components/Post/PostContext/findMissing'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { fieldOfPart } from '~/_components/Post/PostContext/postParts'
import { getInitialState } from '~/_components/Post/PostContext/reducer'
import { ModeTypes, type SavedPost } from '~/_components/Post/PostContext/types'
import { PostFileAttachments } from '~/_components/Post/PostFileAttachments/PostFileAttachments'
import { Translate } from '~/_translate/Translate'
import { FormFieldType } from '~/types/FormFieldType'

const Parts = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  maxHeight: '50vh',
  overflow: 'auto',
  padding: '1rem',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: theme.shape.borderRadius,
  overflowWrap: 'anywhere',
  userSelect: 'text',
}))
const Cover = styled('img')({ maxWidth: '100%', maxHeight: '10rem', borderRadius: 6, objectFit: 'cover' })

const nothing = (
  <TextBody>
    <Translate id="nothing_stands_here" defaultText="Nothing stands here any more." />
  </TextBody>
)

/**
 * The title, attachments, cover and place are dealt with first, by their fixed keys. Any other key
 * is turned into a field's name, by which the definition comes from the form and the value from
 * their version.
 */
function TheirPart({ part, theirs, form }: { part: string; theirs: SavedPost; form: PostContextState['form'] }) {
  const { title, coverUrl, form: entries } = theirs.content ?? {}
  if (part === 'title') return <TextBody>{decodeReferences(title ?? '')}</TextBody>
  // Gets no props, so their version reaches it through the surrounding providers and not from
  // here.
  if (part === 'attachments') return <PostFileAttachments />
  if (part === 'coverAttachmentId') return coverUrl ? <Cover src={coverUrl} alt="" /> : nothing
  // Either name may be absent, and the filter keeps a stray dash away: room "Sales" and folder
  // "Plans" give "Sales – Plans", the room alone gives "Sales".
  if (part === PLACE) return <TextBody>{[theirs.room?.name, theirs.folder?.name].filter(Boolean).join(' – ')}</TextBody>
  const name = fieldOfPart(part) ?? ''
  const field = form?.fields?.find((each) => each.name === name)
  const value = entries?.[name]?.value
  // For a checkbox false is an answer, so just null and undefined count as empty there. Other
  // types leave the decision to isMissing.
  const isEmpty = field?.type === FormFieldType.checkbox ? value == null : isMissing(value, field?.type)
  // A name that the form doesn't have ends here too, so the lines below can rely on the field.
  if (!field || isEmpty) return nothing
  if (field.type === FormFieldType.eventDatetime) return <EventDatetimeViewMode savedValue={value} />
  // readers find in its place what they can answer
  if (field.type === FormFieldType.viewerInput)
    return (
      <div inert>
        <ViewerInputAddEditMode name={name} options={field.options} savedValue={value} onChange={noop} />
      </div>
    )
  // The label is taken out because PartName already stands above as the heading.
  return <FieldComponent field={{ ...field, label: null, security: null }} />
}

/**
 * A field's name falls back step by step: the label for readers, the label for editing, then the
 * bare field name. A key that fits no case is named as the cover.
 */
function PartName({ part, form }: { part: string; form: PostContextState['form'] }) {
  const field = form?.fields?.find(({ name }) => name === fieldOfPart(part))
  if (field) return field.label?.post || field.label?.input || field.name
  if (part === 'title') return form?.options?.titleLabel || <Translate id="title" />
  if (part === 'attachments') return <Translate id="attachments" />
  if (part === PLACE) return <Translate id="folder" />
  return <Translate id="cover_of_post" defaultText="Cover" />
}

interface TheirVersionProps {
  /** The post as somebody else has published it. */
  theirs: SavedPost
  /**
   * These serve as React keys as well, so a part may be listed just once. The first one also names
   * the whole group.
   */
  parts: string[]
  /** As the member edits it. */
  post: PostContextState
}

/** Some parts of a post as its readers see them now. */
export function TheirVersion({ theirs, parts, post }: TheirVersionProps) {
  // Made once, at mounting: a later change of theirs or post doesn't reach this store, so showing
  // another version takes a new mount.
  const [read] = useState(() => {
    const state = getInitialState(theirs)
    // The order matters: the running edit is spread first, then its mode, state and saved post are
    // replaced. Empty chosenEntities keep the member's own picks from showing up in their version.
    return createStore({ ...post, mode: ModeTypes.view, state, saved: theirs, lastSaved: theirs, chosenEntities: {} })
  })
  const { form } = post
  // Set on the first heading alone, which the group refers to as its label.
  const id = useId()
  return (
    <PostContext value={read}>
      <GlobalAttachmentsContextProvider>
        <Parts role="group" aria-labelledby={id} tabIndex={0}>
          {parts.map((part) => (
            <Column key={part} gap={0.25}>
              <T6 id={part === parts[0] ? id : undefined}>
                <PartName {...{ part, form }} />
              </T6>
              <TheirPart {...{ part, theirs, form }} />
            </Column>
          ))}
        </Parts>
      </GlobalAttachmentsContextProvider>
    </PostContext>
  )
}
