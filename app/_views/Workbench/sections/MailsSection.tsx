/*
 * Renders one post as the HTML of a digest and previews it inside the default mail design. The
 * post and the settings come from hooks, the rendering is asynchronous, and its result is kept in
 * state. Until that state is filled, the section shows its title alone.
 */
import { renderPostsToHtml } from 'kits/post-html/renderPostsToHtml'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useState } from 'react'
import { TemplatePreview } from '~/_components/EmailEditor/TemplatePreview'
import { getDefaultHtmlBodyDesignTemplate } from '~/_components/Modals/modalBodies/NewsletterSettingsModalBody/getDefaultHtmlBodyDesignTemplate'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { NEWSLETTER_LIST_PLACEHOLDER } from '~/types/newsletterPlaceholders'
import { Section } from '../Section'

/** A digest as it is mailed. */
export function MailsSection() {
  const { settings } = useSettings()
  const { data: post } = usePost({ postId: 1 })
  const [html, setHtml] = useState<string>()

  // A post that carries a `cached` key is passed over, so nothing is rendered until one without
  // that key arrives. A change of post or settings renders again, and the earlier HTML stays in
  // view until the new one is there.
  useEffect(() => {
    if (post && !('cached' in post)) void renderPostsToHtml({ posts: [post], settings }).then(setHtml)
  }, [post, settings])

  return (
    <Section title="Mails" isWide>
      {html && (
        <TemplatePreview
          designTemplate={getDefaultHtmlBodyDesignTemplate(settings.app.app_logo)}
          replacements={[{ placeholder: NEWSLETTER_LIST_PLACEHOLDER, replacementHTML: html, required: true }]}
        />
      )}
    </Section>
  )
}
