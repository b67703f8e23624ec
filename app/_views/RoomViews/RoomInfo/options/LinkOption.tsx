import { useNavigate } from 'react-router'
import { OptionButton } from './OptionButton'
import type { OptionProps } from './OptionProps'

/** Whatever the client has no element of its own for. */
export function LinkOption({ label, icon, href }: OptionProps) {
  const navigate = useNavigate()
  return href ? <OptionButton label={label} icon={icon} onClick={() => void navigate(href)} /> : null
}
