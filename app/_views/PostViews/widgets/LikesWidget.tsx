/*
 * Puts the like button and the number of likes into one frame, the number opening a menu of those
 * who like it. `LikesWidget` keeps `id` and `useLikesHook` for the menu and passes the rest on to
 * the button.
 */
import { ButtonWithMenu, type MenuButtonProps } from '~/_components/Buttons'
import { LikesMenu } from '~/_components/Menus'
import type { LikesMenuProps } from '~/_components/Menus/LikesMenu'
import { useTranslate } from '~/_translate/useTranslate'
import { CountButton } from './CountButton'
import { useLikesWidgetContext } from './LikesWidgetContext'
import { LikeUnlikeButton, type LikeUnlikeButtonProps } from './LikeUnlikeButton'
import { StyledContainer } from './StyledContainer'

/**
 * `ButtonWithMenu` takes this as a component and not as a finished element, so the number comes by
 * context instead of a prop. Without a provider it is 0.
 */
function LikesCount({ onClick, active }: MenuButtonProps) {
  const label = useTranslate({ id: 'likes', defaultText: 'Likes' })
  return (
    <CountButton count={useLikesWidgetContext()?.totalLikes ?? 0} label={label} onClick={onClick} active={active} />
  )
}

export interface LikesWidgetProps extends LikeUnlikeButtonProps, Pick<LikesMenuProps, 'id' | 'useLikesHook'> {}

/** Likes a post or a comment, and tells who else does. Their number comes from `LikesWidgetContextProvider`. */
export const LikesWidget = ({ id, useLikesHook, ...button }: LikesWidgetProps) => (
  <StyledContainer>
    <LikeUnlikeButton {...button} />
    <ButtonWithMenu ButtonElement={LikesCount} MenuElement={LikesMenu} given={{ id, useLikesHook }} />
  </StyledContainer>
)
