import { faFont } from '@fortawesome/free-solid-svg-icons/faFont'
import { Tooltip } from 'kits/content/Tooltip'
import { Icon } from 'kits/icons/iconIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useChatInputContext } from './ChatInputContext'

/** Changes between plain and formatted text. */
export function FormatChangeButton() {
  const { formatMode, setFormatMode } = useChatInputContext()
  const { color } = useTheme()
  const label = formatMode ? 'UnFormat' : 'Format'
  return (
    <Tooltip title={label}>
      <Icon
        icon={faFont}
        label={label}
        color={formatMode ? color.primary : color.neutral[500]}
        onClick={() => setFormatMode(!formatMode)}
      />
    </Tooltip>
  )
}
