import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { ButtonWithMenu, type MenuButtonProps } from '~/_components/Buttons'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useTranslate } from '~/_translate/useTranslate'
import { PublishMenu } from './PublishMenu'

const Row = styled('div', { shouldForwardProp: (name) => name !== 'fullWidth' })<{ fullWidth: boolean }>(
  ({ fullWidth }) => ({ display: 'flex', width: fullWidth ? '100%' : 'fit-content' }),
)
/** Joins the publish button on its right. */
const Joined = styled(Button)(({ theme }) => ({
  flexShrink: 0,
  borderLeft: `1px solid ${theme.color.white}`,
  borderRadius: '0 6px 6px 0',
}))

const OpenButton = ({ active, onClick }: MenuButtonProps) => (
  <Joined
    type="button"
    center
    width="2.5rem"
    rightIcon={faClock}
    aria-label={useTranslate({ id: 'schedule', defaultText: 'Schedule' })}
    aria-haspopup="menu"
    aria-expanded={active}
    active={active}
    onClick={onClick}
  />
)

interface PublishButtonWithScheduledMenuProps {
  /** Make it outside of the caller. Its right corners are square while the post is saved. */
  PublishButtonComponent: ComponentType
  fullWidth?: boolean
}

/** The publish button; beside it, once there is a draft, the menu that schedules the post. */
export function PublishButtonWithScheduledMenu({
  PublishButtonComponent,
  fullWidth = false,
}: PublishButtonWithScheduledMenuProps) {
  const hasDraft = usePostContextState(({ saved }) => !!saved?.id)
  return (
    <Row fullWidth={fullWidth}>
      <PublishButtonComponent />
      {hasDraft && <ButtonWithMenu ButtonElement={OpenButton} MenuElement={PublishMenu} />}
    </Row>
  )
}
