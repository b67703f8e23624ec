import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'

interface IconButtonProps extends Omit<ButtonProps, 'type' | 'text' | 'title' | 'aria-label' | 'width' | 'center'> {
  /** What it does, for the pointer and for those who don't see the icon. */
  label: string
}

/** A button that is nothing but its icon. */
export const IconButton = ({ label, ...button }: IconButtonProps) => (
  <Button {...button} type="button" center width="2.5rem" title={label} aria-label={label} />
)
