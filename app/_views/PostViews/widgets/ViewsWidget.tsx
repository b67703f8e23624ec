/*
 * Shows how many have read something, with a menu that lists them, in the same frame as the likes.
 * `ViewsWidget` passes its props on to the menu as they are, while the number and the question
 * whether this is the post's own footer come from the context. The latter decides whether the
 * downloader is to be shown.
 */
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { ButtonWithMenu, type MenuButtonProps } from '~/_components/Buttons'
import { ViewsMenu } from '~/_components/Menus'
import type { ViewsMenuProps } from '~/_components/Menus/ViewsMenu'
import { useTranslate } from '~/_translate/useTranslate'
import { WhoViewedDownloader } from '~/plugins/WhoViewedDownloader/WhoViewedDownloader'
import { CountButton } from './CountButton'
import { StyledContainer } from './StyledContainer'
import { useViewsWidgetContext } from './ViewsWidgetContext'

const Eye = styled('span')(({ theme }) => ({ display: 'flex', color: readableInk(theme.color.primary, theme) }))
/**
 * Depends on no props, so one element serves all widgets; the theme's colour is still applied when
 * it is drawn.
 */
const eye = (
  <Eye>
    <GlyphDrawing glyph={glyphOf(faEye)} height="1rem" />
  </Eye>
)

/**
 * The context holds an empty string where the number can't be told, and then the eye and the caret
 * stand without one.
 */
function ViewsCount({ onClick, active }: MenuButtonProps) {
  const label = useTranslate({ id: 'views', defaultText: 'Views' })
  return (
    <CountButton
      count={useViewsWidgetContext()?.viewsCount}
      label={label}
      icon={eye}
      onClick={onClick}
      active={active}
    />
  )
}

export type ViewsWidgetProps = Pick<ViewsMenuProps, 'id' | 'useViewsUnreadsHook'>

/** Who has read a post or a comment. Their number comes from `ViewsWidgetContextProvider`. */
export const ViewsWidget = (given: ViewsWidgetProps) => (
  <StyledContainer>
    <WhoViewedDownloader shouldShow={!!useViewsWidgetContext()?.fromPostFooter} />
    <ButtonWithMenu ButtonElement={ViewsCount} MenuElement={ViewsMenu} given={given} />
  </StyledContainer>
)
