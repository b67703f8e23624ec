/*
 * Draws a set of radio buttons from a list of options and reports the one that is picked. The
 * choice passes through useChoice, which gets both the owner's value and the default, and what it
 * returns decides which button is checked. A caption inside the group also names it for screen
 * readers.
 */
import FormControlLabel from '@mui/material/FormControlLabel'
import Radio from '@mui/material/Radio'
import KitRadioGroup from '@mui/material/RadioGroup'
import { readableInk, styled, T5 } from 'kits/settings-theme/themeIndex'
import type { ChangeEvent, ComponentType, ReactNode } from 'react'
import { useChoice } from './useChoice'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

const Option = styled(FormControlLabel)({ margin: 0, minHeight: '2.5rem', '& > :last-child': { minWidth: 0 } })
const Button = styled(Radio)(({ theme, theme: { color } }) => ({
  padding: '0.5rem',
  color: color.neutral[500],
  '&.Mui-checked': { color: readableInk(color.primary, theme) },
  '&:hover': { background: 'none' },
}))

/**
 * Stands in when no ShowHideWrapper is given, so the options are drawn the same way in either
 * case.
 */
const AsItIs = ({ children }: { children: ReactNode }) => children

interface RadioGroupFieldProps extends WrappedFieldProps {
  /**
   * The values have to differ, also as strings: they serve as React keys and end up in the ids, as
   * 7 does in radio-option-7.
   */
  options?: { value: string | number; label: ReactNode }[]
  value?: string | number
  defaultValue?: string | number
  onChange?: (event: ChangeEvent<HTMLInputElement>, value: string) => void
  name?: string
  /** Stands around each option and may leave it out. */
  ShowHideWrapper?: ComponentType<{ id: string; variant: 'inner'; children: ReactNode }>
}

function RadioGroupField({
  options = [],
  value,
  defaultValue = '',
  onChange,
  name,
  ShowHideWrapper = AsItIs,
  label,
  required,
  fullWidth,
  onError: _,
  id,
  'aria-labelledby': labelledBy = label ? `${id}-caption` : undefined,
  ...group
}: RadioGroupFieldProps) {
  // With neither value nor default this starts from '', which checks nothing unless an option has
  // that value.
  const [shown, choose] = useChoice(value, defaultValue)
  // next is a string even where the option's value is a number: picking 9 reports '9'. The button
  // is still found, since the UI kit compares values as strings.
  const handleChange: typeof onChange = (event, next) => {
    choose(next)
    onChange?.(event, next)
  }
  return (
    <KitRadioGroup
      {...group}
      {...{ id, name }}
      value={shown}
      onChange={handleChange}
      aria-labelledby={labelledBy}
      style={{ width: fullWidth ? '100%' : undefined }}
    >
      {label && <T5 id={`${id}-caption`}>{label}</T5>}
      {options.map((option) => (
        <ShowHideWrapper key={option.value} id={`radio-option-${option.value}`} variant="inner">
          <Option
            value={option.value}
            label={<T5>{option.label}</T5>}
            control={<Button disableRipple slotProps={{ input: { required } }} />}
          />
        </ShowHideWrapper>
      ))}
    </KitRadioGroup>
  )
}

export const RadioGroup = withInputWrapper(RadioGroupField)
