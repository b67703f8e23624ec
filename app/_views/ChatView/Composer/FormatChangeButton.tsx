/*
 * Shows the button that flips `formatMode` in the chat input context. It keeps no state of its
 * own: the composer's other parts react to the context.
 */
import { faFont } from '@fortawesome/free-solid-svg-icons/faFont'
import { Tooltip } from 'kits/content/Tooltip'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useChatInputContext } from './ChatInputContext'

/**
 * The selector asks only whether the attribute exists, so it has to be undefined, not false, while
 * formatting is off.
 */
const Letter = styled(Icon)(({ theme }) => ({
  color: theme.color.neutral[500],
  '&[data-active]': { color: readableInk(theme.color.primary, theme) },
}))

/** Changes between plain and formatted text. */
export function FormatChangeButton() {
  const { formatMode, setFormatMode } = useChatInputContext()
  const label = formatMode ? 'UnFormat' : 'Format'
  return (
    <Tooltip title={label}>
      <Letter
        icon={faFont}
        label={label}
        data-active={formatMode || undefined}
        onMouseDown={(event) => event.preventDefault()} // the field keeps the focus, and a phone its keyboard
        onClick={() => setFormatMode(!formatMode)}
      />
    </Tooltip>
  )
}
