import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { MenuButtonProps } from '~/_components/Buttons'
import { useTranslate } from '~/_translate/useTranslate'

/** Joins the publish button on its right. */
export const Joined = styled(Button)(({ theme }) => ({
  flexShrink: 0,
  borderLeft: `1px solid ${theme.color.white}`,
  borderRadius: '0 6px 6px 0',
}))

/** Opens the menu that schedules a post. */
export const ButtonElement = ({ active, onClick }: MenuButtonProps) => (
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
