/*
 * Draws the author of a post as a table row, with a round avatar or initials on the left and the
 * name on the right. `AuthorRow` chooses between `Picture` and `Initials` by whether there is an
 * avatar address, and both take their measures from `SIZE`. Tables nest here, since each `Row` is
 * a table of its own.
 */
import { type AvatarUser, initialsOf } from 'kits/content/UserAvatar'
import { croppedImage } from 'kits/session-native/useImageCrop'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { Picture } from './Picture'

const SIZE = 40
const circle = { width: SIZE, height: SIZE, borderRadius: '50%' }

/** Mail programs agree on tables more than on anything else. */
const Row = ({ children, ...rest }: ComponentProps<'table'>) => (
  <table role="presentation" {...rest}>
    <tbody>
      <tr>{children}</tr>
    </tbody>
  </table>
)

function Initials({ user }: { user: AvatarUser }) {
  const { white, indexedBackgrounds } = useTheme().color
  const initials = initialsOf(user)
  // The first letter picks the colour, so the same initials look the same in each digest: 'A' has
  // code 65, and 65 % 12 is 5. The code is read before the style turns letters into capitals, so
  // 'a' (97) gets 1 instead.
  return (
    <div
      style={{
        ...circle,
        backgroundColor: indexedBackgrounds[initials.charCodeAt(0) % 12],
        color: white,
        // more than three letters shrink to stay within the circle
        fontSize: SIZE / Math.max(3, initials.length),
        lineHeight: `${SIZE}px`,
        textAlign: 'center',
        textTransform: 'uppercase',
        userSelect: 'none',
      }}
    >
      {initials}
    </div>
  )
}

export function AuthorRow({ user }: { user: AvatarUser }) {
  const { cdn_url: cdnUrl } = useAppSettings()
  const { neutral } = useTheme().color
  const displayName = user.displayName ?? ''
  return (
    <Row>
      <td>
        {user.avatarSrc ? (
          <Picture
            src={croppedImage({ src: user.avatarSrc, size: SIZE, cdnUrl }) as string}
            title={displayName}
            width={SIZE}
            height={SIZE}
            style={circle}
          />
        ) : (
          <Row>
            <td>
              <Initials user={user} />
            </td>
          </Row>
        )}
      </td>
      <td>
        <Row cellPadding={4}>
          <td>
            <span style={{ fontWeight: 600, fontSize: 14, lineHeight: '20px', color: neutral[400] }}>
              {displayName}
            </span>
          </td>
        </Row>
      </td>
    </Row>
  )
}
