/*
 * Draws the pen that leads to the menu editor, or nothing for members who may not use it. The
 * admin level and the list of managers decide together, and `ShowHideWrapper` stands around the
 * link that remains.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useTranslate } from '~/_translate/useTranslate'
import { useManagers } from '~/graphql/hooks/user/query/useManagers'
import { routes } from '../routes'

/**
 * The inherited colour is also what the tint is mixed from, so it suits any row. The media query
 * keeps the tint from sticking after a tap on a touch screen.
 */
const StyledLink = styled(Link)({
  display: 'block',
  borderRadius: 6,
  color: 'inherit',
  '@media (hover: hover)': { '&:hover': { backgroundColor: 'color-mix(in srgb, currentColor 10%, transparent)' } },
})

/** For super administrators, and for those of the organisation who may act as somebody else. */
export function MenuEditorLink() {
  const { isSuperAdmin, isAppAdmin } = useGetMyUserAdminLevel()
  const { data: managers } = useManagers()
  const title = useTranslate({ id: 'edit_menu', defaultText: 'Edit menu' })
  // An `appAdmin` with one manager in the list gets the link, with an empty list none; a super
  // administrator gets it in either case.
  if (!isSuperAdmin && !(isAppAdmin && managers.length)) return null
  return (
    <ShowHideWrapper id="menu-editor">
      <StyledLink to={routes.menuEditor} title={title} aria-label={title}>
        <Icon icon={faPen} />
      </StyledLink>
    </ShowHideWrapper>
  )
}
