/*
 * Wraps MUI's linear progress bar with a limited value, a translated name and a percentage for
 * screen readers. Callers can replace the name and that text, because `rest` is spread after them,
 * but not the limited value.
 */
import LinearProgress, { type LinearProgressProps } from '@mui/material/LinearProgress'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * `error` serves the styles only and is kept from LinearProgress. With it, track and bar take the
 * same grey, so no progress can be told from the bar.
 */
const Bar = styled(LinearProgress, { shouldForwardProp: (name) => name !== 'error' })<{ error: boolean }>(
  ({ theme, theme: { color }, error }) => ({
    height: '0.5rem',
    borderRadius: 6,
    backgroundColor: error ? color.neutral[600] : color.neutral[200],
    '& .MuiLinearProgress-bar': {
      borderRadius: 6,
      backgroundColor: error ? color.neutral[600] : readableInk(color.primary, theme),
    },
  }),
)

export interface ProgressProps extends LinearProgressProps {
  /** In percent. */
  value?: number
  variant?: 'determinate' | 'indeterminate'
  error?: boolean
}

export function Progress({ value = 0, variant = 'determinate', error = false, ...rest }: ProgressProps) {
  // 130 becomes 100 and -5 becomes 0.
  const filled = Math.min(100, Math.max(0, value)) // the bar would leave its track
  return (
    <Bar
      aria-label={useTranslate({ id: 'progress', defaultText: 'Progress' })}
      aria-valuetext={variant === 'determinate' ? `${Math.round(filled)}%` : undefined}
      {...rest}
      variant={variant}
      value={filled}
      error={error}
    />
  )
}
