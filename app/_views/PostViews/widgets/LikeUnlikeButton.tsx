/*
 * Draws the button that likes something and takes the like back. It holds no state of its own: a
 * click calls `toggleLike`, and `likedByMe` from the caller decides on the icon and the pressed
 * state.
 */
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useCustomLikeIconPlugin } from '~/plugins/CustomLikeIcon/useCustomLikeIconPlugin'
import { WidgetButton } from './StyledContainer'

const Button = styled(WidgetButton)(({ theme }) => ({ color: readableInk(theme.color.primary, theme) }))

export interface LikeUnlikeButtonProps {
  likedByMe?: boolean | null
  toggleLike: () => unknown
  /** The member's last like is still on its way. */
  loading: boolean
  roomId?: number | null
}

export function LikeUnlikeButton({ likedByMe, toggleLike, loading, roomId }: LikeUnlikeButtonProps) {
  const { likeIcon, likedIcon } = useCustomLikeIconPlugin({ roomId: roomId ?? undefined })
  // The label stays the same in both states, as `aria-pressed` tells them apart.
  const label = useTranslate({ id: 'like', defaultText: 'Like' })
  return (
    <Button
      type="button"
      title={label}
      aria-label={label}
      aria-pressed={!!likedByMe}
      aria-disabled={loading} // `disabled` would take the focus away
      onClick={() => {
        // `aria-disabled` is only announced and lets clicks through, so this check is what stops a
        // second toggle while the first is under way.
        if (!loading) toggleLike()
      }}
    >
      <GlyphDrawing {...(likedByMe ? likedIcon : likeIcon)} height="1rem" />
    </Button>
  )
}
