import { useRunning } from 'kits/react-tools/useRunning'
import { useNavigate } from 'react-router'
import { OptionButton } from './OptionButton'
import type { OptionProps } from './OptionProps'

/** Whatever has no element of its own: it leads on, or does what it brings along, once at a time. */
export function PlainOption({ label, icon, href, callback }: OptionProps) {
  const navigate = useNavigate()
  const { run, isRunning } = useRunning()
  const act = () => void (href ? navigate(href) : callback && run(callback))
  return <OptionButton label={label} icon={icon} loading={isRunning} onClick={act} />
}
