/*
 * Lays out posts one below another, with inline styles taken from the theme. `PostList` gives the
 * frame and `PostSection` fills it for each post with title, author, body and the remaining files.
 * Theme and settings come from context, so both providers must stand around it. A post that throws
 * while drawing is not caught here.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { HTMLContent } from 'kits/content/HTMLContent'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { AttachmentsLink } from './AttachmentsLink'
import { AuthorRow } from './AuthorRow'
import type { DigestAttachment, DigestPost } from './DigestPost'

const Rule = ({ line }: { line: 'dashed' | 'solid' }) => {
  const { neutral } = useTheme().color
  return (
    <hr style={{ height: 1, margin: '8px 0', padding: 0, border: 'none', borderTop: `1px ${line} ${neutral[400]}` }} />
  )
}

/**
 * Narrows the type as well as the list: what passes has a `url` that is neither null, undefined
 * nor empty.
 */
const hasAddress = (file: DigestAttachment): file is DigestAttachment & { url: string } => Boolean(file.url)

function PostSection({ id, content, user }: DigestPost) {
  const { domain_name: appDomainName = '', app_icon_url: appIconUrl = '' } = useAppSettings()
  const { color, font } = useTheme()
  // Ends the drawing of the whole list, not just of this post: `renderStatic` throws the error
  // again and `renderPostsToHtml` then returns undefined.
  if (!user) throw new Error(`Post ${id} has no author`)
  const { title, form, attachments } = content ?? {}
  const files = attachments ?? []
  // A missing or null `inline` counts as apart. The body below gets all files that have an
  // address, these included, while the link at the end gets only these, with or without an
  // address.
  const apart = files.filter(({ inline }) => !inline)
  return (
    <div style={{ padding: '16px 0' }}>
      <span
        style={{
          display: 'flex',
          fontFamily: font.family,
          fontStyle: font.style,
          fontWeight: 700,
          fontSize: 24,
          lineHeight: '32px',
          color: color.neutral[600],
        }}
      >
        {decodeReferences(title ?? '')}
      </span>
      <AuthorRow user={user} />
      <div style={{ padding: '8px 0' }}>
        <HTMLContent
          textContent={form?.body?.value ?? ''}
          inlineAttachments={files.filter(hasAddress)}
          shouldEmbedLinks="inline"
          appDomainName={appDomainName}
          appIconUrl={appIconUrl}
          ssr
        />
      </div>
      {apart.length > 0 && (
        <>
          <Rule line="dashed" />
          <AttachmentsLink postId={id} attachments={apart} />
        </>
      )}
      <Rule line="solid" />
    </div>
  )
}

/** Styled in place: many mail programs drop the style sheets of a text. */
export function PostList({ posts }: { posts: DigestPost[] }) {
  const { white, neutral } = useTheme().color
  return (
    <div>
      <div
        style={{
          maxWidth: 600,
          padding: 8,
          borderRadius: 6,
          background: white,
          color: neutral[600],
          fontFamily: "'Assistant', sans-serif",
          fontStyle: 'normal',
        }}
      >
        {posts.map((post) => (
          <PostSection key={post.id} {...post} />
        ))}
      </div>
    </div>
  )
}
