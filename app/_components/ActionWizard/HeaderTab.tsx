import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, T5 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import type { WizardStep } from './WizardStep'

const Tab = styled('button')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  alignSelf: 'stretch',
  minWidth: '2.5rem',
  padding: '0 0.25rem',
  border: 'solid transparent',
  borderWidth: '2px 0',
  background: 'none',
  color: readableInk(theme.color.primary, theme),
  cursor: 'pointer',
  '&[aria-current]': { borderBottomColor: 'currentColor' },
  '&:disabled': { cursor: 'default' },
  '&[data-ahead]': { color: theme.color.neutral[500] },
}))

interface HeaderTabProps
  extends Pick<WizardStep, 'title' | 'icon'>,
    Pick<ComponentProps<'button'>, 'disabled' | 'onClick'> {
  hasTitle: boolean
  isCurrent: boolean
  isAhead: boolean
}

export const HeaderTab = ({ title, icon, hasTitle, isCurrent, isAhead, disabled, ...button }: HeaderTabProps) => (
  <Tab
    {...button}
    type="button"
    title={title}
    aria-label={title}
    aria-current={isCurrent ? 'step' : undefined}
    data-ahead={isAhead || undefined}
    disabled={isAhead || disabled}
  >
    <Icon icon={icon} size={2} />
    {hasTitle && <T5>{title}</T5>}
  </Tab>
)
