/*
 * Renders a native time input whose icon opens a list of quarter hours below it. The text belongs
 * to the parent: typing and picking both go out through `onTextChange`, and what comes back as
 * `text` fills the input and marks the chosen option. The state kept here is the element that the
 * popover hangs from, with null for closed.
 */
import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { type KeyboardEvent, useState } from 'react'
import { Option, OptionList } from '../OptionList'
import { withInputWrapper } from '../withInputWrapper'
import { FieldPopover } from './FieldPopover'
import { ProposableField, type ProposableProps } from './ProposableField'
import { timeOptions } from './timeOptions'

const Field = styled(ProposableField)({
  // the clock icon opens the list in its place
  '& > input::-webkit-calendar-picker-indicator': { display: 'none' },
})

/**
 * Runs as the popover starts to enter, since the options have to be laid out before they can be
 * measured. A text between the quarters, such as "09:05", selects no option and leaves the scroll
 * position alone.
 */
const centerChosen = (list: HTMLElement) => {
  const option = list.querySelector<HTMLElement>('[aria-selected=true]')
  // An option 30 high at offset 700 in a list 350 high gives 700 - 160 = 540, with equal space
  // above and below it. The browser clamps results beyond either end.
  if (option) list.scrollTop = option.offsetTop - (list.clientHeight - option.offsetHeight) / 2
}

interface TimeInputProps extends Omit<ProposableProps, 'value' | 'defaultValue' | 'onChange' | 'type'> {
  /** "09:05", or nothing. */
  text: string
  onTextChange: (text: string) => void
}

function TimeInput({ text, onTextChange, ...field }: TimeInputProps) {
  const [openBelow, setOpenBelow] = useState<Element | null>(null)
  // Lets the list take its accessible name from the button that opens it.
  const openerId = `${field.id}-times`

  const handleChoice = (value: string) => {
    onTextChange(value)
    setOpenBelow(null)
  }
  // Space clicks the focused option, so the keyboard takes the same path as the mouse, and Tab
  // closes the list without a choice. Other keys keep their usual effect.
  const handleKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== ' ' && event.key !== 'Tab') return
    // Otherwise Space could also scroll the list, and Tab would move the focus on while the
    // popover closes.
    event.preventDefault()
    if (event.key === 'Tab')
      setOpenBelow(null) // nothing else in there takes the focus
    else (event.target as HTMLElement).click()
  }
  return (
    <>
      <Field
        // biome-ignore lint/plugin: browsers show their own
        placeholder="HH:MM AM/PM"
        {...field}
        type="time"
        value={text}
        onChange={(event) => onTextChange(event.target.value)}
        rightAdornment={
          <Icon
            id={openerId}
            icon={faClock}
            label={useText('choose_time', 'Choose a time')}
            aria-haspopup="listbox"
            disabled={field.disabled}
            onClick={(event) => setOpenBelow(event.currentTarget.parentElement)}
          />
        }
      />
      <FieldPopover
        below={openBelow}
        onClose={() => setOpenBelow(null)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 225 }}
        slotProps={{ paper: { style: { maxHeight: '22rem' } }, transition: { onEntering: centerChosen } }}
      >
        <OptionList role="listbox" aria-labelledby={openerId} onKeyDown={handleKey}>
          {timeOptions.map(({ label, value }) => (
            <Option key={value} role="option" aria-selected={value === text} onClick={() => handleChoice(value)}>
              {label}
            </Option>
          ))}
        </OptionList>
      </FieldPopover>
    </>
  )
}

/** A native time field with a list of quarter hours. */
export const TimeField = withInputWrapper(TimeInput)
