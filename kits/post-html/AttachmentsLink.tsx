/*
 * Draws a post's files as blocks within one link to the post's page on the tenant's own domain.
 * `AttachmentsLink` takes the domain from the settings and hands each file to `Attachment`, which
 * shows a picture for images and videos and a caption where there is something to say.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import type { DigestAttachment } from './DigestPost'
import { Picture } from './Picture'

function Attachment({ name, size, type, url }: DigestAttachment) {
  const { neutral } = useTheme().color
  // A size of 0 is kept, while null, undefined and empty text drop out. 'Film' and '3 MB' give
  // 'Film - 3 MB'; with neither, the label is empty and its box is left out.
  const label = [name, size].filter((part) => part || part === 0).join(' - ')
  return (
    <div style={{ paddingTop: 10 }}>
      {(type === 'image' || type === 'video') && (
        <Picture
          src={url}
          style={{
            boxSizing: 'border-box',
            maxWidth: '100%',
            maxHeight: 320,
            borderRadius: 6,
            border: `1px solid ${neutral[200]}`,
          }}
        />
      )}
      {label && (
        <div
          style={{
            width: 'fit-content',
            marginTop: 4,
            padding: '4px 16px',
            borderRadius: 6,
            border: `1px solid ${neutral[200]}`,
            background: neutral[100],
          }}
        >
          <span style={{ fontWeight: 600, fontSize: 14, lineHeight: '20px' }}>{label}</span>
        </div>
      )}
    </div>
  )
}

interface AttachmentsLinkProps {
  postId: number
  attachments: DigestAttachment[]
}

/** The files of a post, which lead to it: reading them may need a sign-in. */
export function AttachmentsLink({ postId, attachments }: AttachmentsLinkProps) {
  // Without a domain the `href` is left off, so the files still show but lead nowhere.
  const { domain_name: host } = useAppSettings()
  const { neutral } = useTheme().color
  return (
    <a
      href={host ? `https://${host}/posts/${postId}` : undefined}
      target="_blank"
      rel="noopener"
      style={{ color: neutral[500], textDecoration: 'none' }}
    >
      {attachments.map((attachment) => (
        <Attachment key={attachment.id} {...attachment} />
      ))}
    </a>
  )
}
