/*
 * Edits and previews the mail of a newsletter: its subject, design and attachments setting all
 * live in the form of the surrounding context. `EmailTemplate` decides where the posts come from,
 * and `Mail` puts them into the preview. The HTML that the preview reports back is kept with the
 * design it was made of, and goes to the test mail only while both still match. A design from the
 * editor returns to the form, not to the server.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { isEqual } from 'es-toolkit'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox, FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { Column, Row } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { TemplatePreview } from '~/_components/EmailEditor/TemplatePreview'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { NEWSLETTER_LIST_PLACEHOLDER } from '~/types/newsletterPlaceholders'
import { IncludeAttachmentsLabel } from './IncludeAttachmentsLabel'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'
import { SendTestEmail } from './SendTestEmail'
import { useNewsletterPostsHtml } from './useNewsletterPostsHtml'

function EditDesignButton({ disabled }: { disabled: boolean }) {
  const { form } = useNewsletterSettingsContext()
  const { openModal } = useModal()
  const editDesign = () => {
    // Read at the click and kept until the editor saves, so that `onSave` can tell whether the
    // form's design has changed in between.
    const designTemplate = form.get().values.htmlBodyDesignTemplate
    openModal(
      ModalTypes.emailTemplateEditor,
      { noPadding: true, fullScreen: true },
      {
        designTemplate,
        onSave: (design: MailDesign) =>
          form.change(({ htmlBodyDesignTemplate }) => {
            // Another design may have come into the form while the editor was open. The edit was
            // based on the earlier one, so that is made the starting point again; otherwise the
            // save would take the newer design for the one that was edited, and replace it without
            // asking. The comparison goes by content, as a repeated read can bring an equal design
            // in a new object.
            if (!isEqual(htmlBodyDesignTemplate, designTemplate))
              form.startFrom(() => ({ htmlBodyDesignTemplate: designTemplate }))
            return { htmlBodyDesignTemplate: design }
          }),
      },
    )
  }
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      text="Edit template"
      rightIcon={faPen}
      disabled={disabled}
      onClick={editDesign}
    />
  )
}

function IncludeAttachments() {
  const { form } = useNewsletterSettingsContext()
  // A newsletter without this setting counts as unchecked. On a change the other settings are
  // copied along, since the form gets `settings` as one value.
  const isIncluded = useStore(form, ({ values }) => values.settings.includeAttachments === true)
  return (
    <Checkbox
      inlineLabel
      noBorder
      label={<IncludeAttachmentsLabel />}
      checked={isIncluded}
      onChange={(_, includeAttachments) =>
        form.change(({ settings }) => ({ settings: { ...settings, includeAttachments } }))
      }
    />
  )
}

function Subject() {
  const { form } = useNewsletterSettingsContext()
  const subjectText = useStore(form, ({ values }) => values.subjectText)
  return (
    <Input
      label="Subject"
      value={subjectText}
      onChange={({ target }) => form.change(() => ({ subjectText: target.value }))}
    />
  )
}

interface MailProps {
  /** As they stand in the mail; undefined until they are there. */
  postsHtml?: string
}

/** What the newsletter looks like, and a mail to try that. */
function Mail({ postsHtml }: MailProps) {
  const { form } = useNewsletterSettingsContext()
  const design = useStore(form, ({ values }) => values.htmlBodyDesignTemplate)
  const [preview, setPreview] = useState<{ html: string; of: MailDesign | null }>()
  // Kept here and not in `SendTestEmail`, because the edit button has to know about a running
  // mail, too.
  const sending = useAction({ failure: 'toast' })
  // After an edit from design A to B, the preview still holds the HTML of A, so nothing is handed
  // on until B has been loaded. An empty `postsHtml` counts as there; only undefined means
  // waiting.
  const isWhole = postsHtml !== undefined && isEqual(preview?.of, design)
  return (
    <Column gap={1}>
      <Row align="end" justify="space-between" wrap>
        <SendTestEmail sending={sending} preview={isWhole ? preview?.html : undefined} />
        {/* a test mail may bring the design of a colleague, which an older one would replace */}
        <EditDesignButton disabled={sending.running} />
      </Row>
      <IncludeAttachments />
      <Subject />
      <TemplatePreview
        designTemplate={design}
        replacements={[{ placeholder: NEWSLETTER_LIST_PLACEHOLDER, replacementHTML: postsHtml, required: true }]}
        onContentLoaded={(html) => setPreview({ html, of: design })}
      />
    </Column>
  )
}

/**
 * The mail stays editable while its posts are read or after that has failed; only `postsHtml` is
 * undefined then.
 */
function StoredMail({ newsletterId }: { newsletterId: number }) {
  const { html, failure, refetch } = useNewsletterPostsHtml({ newsletterId })
  return (
    <>
      <ReadFailure error={failure} onRetry={refetch} />
      <Mail postsHtml={html} />
    </>
  )
}

/** The lower half of the dialog: the mail itself. A new newsletter has no posts yet. */
export function EmailTemplate() {
  const { newsletterId } = useNewsletterSettingsContext()
  return (
    <FieldGroup label={<Translate id="email" />}>
      {newsletterId ? <StoredMail newsletterId={newsletterId} /> : <Mail postsHtml="" />}
    </FieldGroup>
  )
}
