/*
 * Turns two counts into a percentage, which both the bar and the optional phrase above it are
 * given. The line of text also names the bar for screen readers, through a shared id.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'
import { Progress } from '~/_components/FormElements/Progress'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.25rem', width: '100%' })
const Line = styled(T6)(({ theme }) => ({ color: theme.color.neutral[600] }))

export interface ProgressBarProps {
  completed: number
  total?: number
  /** Id of a phrase with places for `complete`, `total` and `percent`. */
  labelId?: string
  label?: ReactNode
  padded?: boolean
}

/** How many of all are done. */
export function ProgressBar({ completed, total, labelId, label, padded }: ProgressBarProps) {
  const id = useId()
  // A total that is 0 or not given leads to 0 instead of a division. 1 of 3 gives 33.33…, which
  // the phrase rounds to 33.
  const percentage = total ? (completed / total) * 100 : 0
  return (
    <Column style={{ padding: padded ? '0.5rem 0' : undefined }}>
      <Line id={id}>
        {labelId && (
          <Translate id={labelId} extraProps={{ complete: completed, total, percent: Math.round(percentage) }} />
        )}
        {label}
      </Line>
      <Progress value={percentage} aria-labelledby={labelId || label ? id : undefined} />
    </Column>
  )
}
