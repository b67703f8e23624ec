import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown'
import InputBase from '@mui/material/InputBase'
import type { MenuProps } from '@mui/material/Menu'
import KitSelect, { type SelectChangeEvent } from '@mui/material/Select'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { FieldBox } from './FieldBox'
import { Option, OptionList } from './OptionList'
import { useChoice } from './useChoice'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

const Frame = styled(FieldBox)(({ theme }) => ({
  maxHeight: '2.5rem',
  '&:has(> .Mui-disabled, [aria-readonly=true])': { opacity: 0.7, userSelect: 'none' },
  '& > .MuiInputBase-root': {
    flex: 1,
    minWidth: 0,
    height: '2.5rem',
    '&.Mui-focused': { outline: 'none' },
    color: 'inherit',
    font: `${theme.font.style} 600 0.875rem/1.25rem ${theme.font.family}`,
  },
  '&& .MuiSelect-select.MuiInputBase-input': {
    boxSizing: 'border-box',
    height: '2.5rem',
    padding: '0.625rem 2.5rem 0.625rem 0.5rem',
    outline: 'none',
    WebkitTextFillColor: 'currentColor',
    '&:focus': { background: 'none' },
  },
  '& .MuiSelect-icon': { top: 0, right: 0, color: 'inherit', fontSize: '0.875rem' },
}))
const InlineLabel = styled(T6)(({ theme }) => ({ flex: 'none', marginLeft: '0.5rem', color: theme.color.neutral[500] }))
const Placeholder = styled('span')(({ theme }) => ({ color: theme.color.neutral[500], fontWeight: 400 }))

const Chevron = ({ className }: { className?: string }) => <Icon icon={faChevronDown} className={className} />

/** Hangs below the field and covers its lower edge. */
const menuProps: Partial<MenuProps> = {
  anchorOrigin: { vertical: 38, horizontal: 'left' },
  transformOrigin: { vertical: 'top', horizontal: 'left' },
  marginThreshold: 1,
  slots: { list: OptionList },
  slotProps: {
    paper: {
      sx: ({ color, shadow }) => ({
        maxWidth: 'min(100% - 2px, 20rem)', // a wider field makes the list wider
        maxHeight: 'min(22rem, 100% - 96px)', // a higher one would cover the field
        backgroundColor: color.neutral[600],
        backgroundImage: 'none',
        boxShadow: shadow.big,
        color: color.white,
      }),
    },
  },
}

export interface SelectOption {
  /** Unique within a list. */
  value: string | number
  label: ReactNode
  disabled?: boolean
  /** A caption of the options below it; it can't be chosen. */
  isGroupLabel?: boolean
  /** Is indented one step further. */
  suboption?: boolean
}

interface SelectFieldProps extends WrappedFieldProps {
  options?: SelectOption[]
  value?: SelectOption['value']
  defaultValue?: SelectOption['value']
  /** The chosen value is the event target's. */
  onChange?: (event: SelectChangeEvent<SelectOption['value']>) => void
  /** The member has picked what was chosen already. */
  onChooseAgain?: () => void
  name?: string
  disabled?: boolean
  /** Can't be changed just now. Unlike one that is disabled it keeps the focus. */
  locked?: boolean
  placeholder?: string
}

function SelectField({
  id,
  options = [],
  value,
  defaultValue = '',
  onChange,
  onChooseAgain,
  name,
  disabled,
  locked = false,
  placeholder,
  label,
  required,
  fullWidth = true,
  onError: _,
  'aria-labelledby': labelledBy = label ? `${id}-caption` : undefined,
  'aria-invalid': isInvalid,
  ...aria
}: SelectFieldProps) {
  const [shown, choose] = useChoice(value, defaultValue)
  const handleChange: typeof onChange = (event) => {
    choose(event.target.value)
    onChange?.(event)
  }
  const chosen = options.find(({ value }) => String(value) === String(shown))
  return (
    <Frame fullWidth={fullWidth} isDark={false}>
      {label && <InlineLabel id={`${id}-caption`}>{label}</InlineLabel>}
      <KitSelect
        {...{ id, name, disabled, required }}
        value={shown}
        onChange={handleChange}
        variant="standard"
        input={<InputBase />}
        inputProps={aria}
        readOnly={locked}
        SelectDisplayProps={{ 'aria-disabled': locked || disabled }}
        labelId={labelledBy}
        error={isInvalid}
        displayEmpty
        renderValue={() => chosen?.label ?? <Placeholder>{placeholder}</Placeholder>}
        IconComponent={Chevron}
        MenuProps={{
          ...menuProps,
          // a visible label names the list by itself
          slotProps: { ...menuProps.slotProps, list: { 'aria-label': aria['aria-label'] } },
        }}
      >
        {options.map((option) => (
          <Option
            key={option.value}
            value={option.value}
            disabled={option.disabled || option.isGroupLabel}
            className={option.suboption ? 'suboption' : undefined}
            onClick={option.value === shown ? onChooseAgain : undefined}
          >
            {option.label}
          </Option>
        ))}
        {/* the UI kit warns of a value that no option has */}
        {!chosen && shown !== '' && <Option value={shown} disabled hidden />}
      </KitSelect>
    </Frame>
  )
}

/** A drop-down list with group captions and indented sub-options. */
export const Select = withInputWrapper(SelectField)
