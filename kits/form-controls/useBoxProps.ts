import type { SwitchProps } from '@mui/material/Switch'
import type { AriaAttributes } from 'react'
import { useChoice } from './useChoice'

type StateProps = Pick<SwitchProps, 'checked' | 'defaultChecked' | 'onChange'>

/**
 * What the UI kit's boxes need help with: a state that comes late, and ARIA attributes, which they hand to their frame
 * although screen readers look for them at the native input.
 */
export function useBoxProps<Props extends StateProps>({
  checked,
  defaultChecked = false,
  onChange,
  ...rest
}: Props & StateProps) {
  const [isChecked, choose] = useChoice(checked, defaultChecked)
  const handleChange: StateProps['onChange'] = (event, next) => {
    choose(next)
    onChange?.(event, next)
  }
  const isAria = ([name]: [string, unknown]) => name.startsWith('aria-')
  const entries = Object.entries(rest)
  const frame = Object.fromEntries(entries.filter((entry) => !isAria(entry))) as Omit<
    Props,
    keyof StateProps | keyof AriaAttributes
  >
  return {
    frame: { ...frame, checked: isChecked, onChange: handleChange },
    aria: Object.fromEntries(entries.filter(isAria)) as AriaAttributes,
  }
}
