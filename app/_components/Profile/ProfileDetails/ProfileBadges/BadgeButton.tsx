import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { useTranslate } from '~/_translate/useTranslate'

interface BadgeButtonProps {
  icon: ButtonProps['rightIcon']
  label: { id: string; defaultText: string }
  onClick: () => void
}

export function BadgeButton({ icon, label, onClick }: BadgeButtonProps) {
  const name = useTranslate(label)
  return (
    <Button
      type="button"
      tertiary
      center
      width="2.5rem"
      rightIcon={icon}
      title={name}
      aria-label={name}
      onClick={onClick}
    />
  )
}
