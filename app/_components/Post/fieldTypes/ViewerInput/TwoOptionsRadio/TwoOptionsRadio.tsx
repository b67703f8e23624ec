import { styled } from 'kits/settings-theme/themeIndex'
import type { ChoosableOption } from '../ViewerInputOptions'
import { RadioButton, type RadioButtonProps } from './RadioButton'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', maxWidth: '28rem' })

interface TwoOptionsRadioProps extends Omit<RadioButtonProps, 'option' | 'index'> {
  options: ChoosableOption[]
  /** Says to screen readers what is answered. */
  label?: string | null
}

/** Yes or no, in the words of the form. */
export const TwoOptionsRadio = ({ options, label, ...button }: TwoOptionsRadioProps) => (
  <Column role="group" aria-label={label ?? undefined}>
    {options.map((option, index) => (
      <RadioButton key={option.value} option={option} index={index} {...button} />
    ))}
  </Column>
)
