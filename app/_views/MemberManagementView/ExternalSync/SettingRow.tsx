/*
 * Lays out one setting as a framed row: its icon, its name with a line of detail below, and its
 * actions at the end. The row is a group labelled with the name, by which it can be found.
 */
import type { IconDefinition } from 'kits/icons/glyphs/IconDefinition'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, T5, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/**
 * `isInUse` is kept from the DOM, where it is no valid attribute. The pencil is hidden just where
 * a pointer can hover, so touch screens keep showing it; opacity leaves it focusable, without
 * which `:focus-within` couldn't reveal it.
 */
const Frame = styled('div', { shouldForwardProp: (name) => name !== 'isInUse' })<{ isInUse: boolean }>(
  ({ theme, isInUse }) => ({
    display: 'flex',
    alignItems: 'center',
    gap: '0.5rem',
    padding: '0.5rem',
    border: `1px solid ${theme.color.neutral[200]}`,
    borderLeftWidth: '0.25rem',
    borderLeftColor: isInUse ? readableInk(theme.color.primary, theme) : theme.color.neutral[300],
    borderRadius: 6,
    '@media (hover: hover)': {
      '.edit-setting': { opacity: 0 },
      '&:hover .edit-setting, &:focus-within .edit-setting': { opacity: 1 },
    },
  }),
)
/**
 * Without `minWidth: 0` a long unbroken name would push the actions out of the row.
 */
const About = styled('div')({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })
const Detail = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))
const Actions = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  color: readableInk(theme.color.neutral[400], theme),
}))

interface SettingRowProps {
  icon: IconDefinition
  name: string
  /** Marked at its edge. */
  isInUse: boolean
  /** What is said of it below its name. */
  about: ReactNode
  actions: ReactNode
}

export const SettingRow = ({ icon, name, isInUse, about, actions }: SettingRowProps) => (
  <Frame isInUse={isInUse} role="group" aria-label={name}>
    <Icon icon={icon} />
    <About>
      <T5 as="div">{name}</T5>
      <Detail as="div">{about}</Detail>
    </About>
    <Actions>{actions}</Actions>
  </Frame>
)
