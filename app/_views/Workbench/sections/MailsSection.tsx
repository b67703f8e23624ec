import { renderPostsToHtml } from 'kits/post-html/renderPostsToHtml'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useMemo, useState } from 'react'
import { TemplatePreview } from '~/_components/EmailEditor/TemplatePreview'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { Section } from '../Section'

const designWith = (logo: string | undefined) => ({
  body: {
    rows: [
      {
        columns: [
          {
            contents: [
              { type: 'image', values: { src: { url: logo }, altText: 'Logo' } },
              { type: 'text', values: { text: '<p>[NEWSLETTER_POSTS]</p>' } },
              { type: 'text', values: { text: '<p>End of the posts</p>', textAlign: 'center' } },
            ],
          },
        ],
      },
    ],
  },
})

/** A digest as it is mailed. */
export function MailsSection() {
  const { settings } = useSettings()
  const { data: post } = usePost({ postId: 1 })
  const [html, setHtml] = useState<string>()
  const design = useMemo(() => designWith(settings.app.app_logo), [settings])

  useEffect(() => {
    if (post && !('cached' in post)) void renderPostsToHtml({ posts: [post], settings }).then(setHtml)
  }, [post, settings])

  return (
    <Section title="Mails" isWide>
      {html && (
        <TemplatePreview
          designTemplate={design}
          replacements={[{ placeholder: '[NEWSLETTER_POSTS]', replacementHTML: html, required: true }]}
        />
      )}
    </Section>
  )
}
