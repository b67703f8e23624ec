import TextareaAutosize from '@mui/material/TextareaAutosize'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'

const Area = styled(TextareaAutosize)({
  boxSizing: 'border-box',
  width: '100%',
  padding: 0,
  border: 0,
  background: 'none',
  fontFamily: 'inherit',
  fontSize: 'inherit',
  opacity: 1,
  resize: 'none',
  // else some browsers pale what is disabled
  WebkitTextFillColor: 'currentcolor',
})

/** JSON that was itself stored within JSON text, up to three levels deep (7 backslashes), reads plainly. */
const unescapeQuotes = (text: string) => text.replace(/\\{1,7}"/g, '"')

export interface PrettiedJsonContainerProps {
  value: object | string
  inheritTextColor?: boolean
}

export function PrettiedJsonContainer({ value, inheritTextColor = true }: PrettiedJsonContainerProps) {
  const { color, palette } = useTheme()
  const black = palette.mode === 'dark' ? color.neutral[700] : '#000'
  return (
    <Area
      readOnly
      disabled
      aria-label="JSON"
      value={unescapeQuotes(typeof value === 'string' ? value : JSON.stringify(value, null, 2))}
      style={{ color: inheritTextColor ? color.neutral[600] : black }}
    />
  )
}
