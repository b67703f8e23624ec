/*
 * Draws the icon button that the actions on a badge share. It translates the label itself, so
 * callers pass an id with a default text.
 */
import type { ButtonProps } from 'kits/buttons/buttonIndex'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useTranslate } from '~/_translate/useTranslate'

interface BadgeButtonProps {
  icon: ButtonProps['rightIcon']
  label: { id: string; defaultText: string }
  onClick: () => void
}

export function BadgeButton({ icon, label, onClick }: BadgeButtonProps) {
  return <IconButton tertiary rightIcon={icon} label={useTranslate(label)} onClick={onClick} />
}
