/*
 * Draws the share of members who have the answer that counts as done, as a bar with a line of
 * text. Both numbers come from one query: all members, and those who match the filter.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { Progress } from '~/_components/FormElements/Progress'
import { usePostViewerInputCounts } from '~/graphql/hooks/posts/postsHooksIndex'
import type { DashboardSettings } from './DashboardSettings'

/** The loader is as high as what it stands for. */
const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minHeight: '2rem' })
const Text = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface ProgressBarProps extends Pick<DashboardSettings, 'progressTextSuffix' | 'completionResponseFilter'> {
  postId: number
}

/** How many of all members are done. */
export function ProgressBar({ postId, progressTextSuffix, completionResponseFilter = 'completed' }: ProgressBarProps) {
  // Links the bar to the text below it, which thereby becomes its accessible name.
  const textId = useId()
  const { loading, data } = usePostViewerInputCounts({ postId, responseFilter: completionResponseFilter })
  // The loader is for the first load only. When known counts are being refreshed, they stay in
  // view.
  if (loading && !data)
    return (
      <Column>
        <Loader size={40} isRelative noPadding text="Loading progress" />
      </Column>
    )
  const total = data?.all ?? 0
  const done = data?.requestedStatus ?? 0
  // Without members the share is 0, as 0/0 would give NaN. With 3 of 8 the bar stands at 37.5,
  // while the text says "3/8 (38%)".
  const percent = total ? (done / total) * 100 : 0
  return (
    <Column>
      <Progress value={percent} aria-labelledby={textId} />
      <Text id={textId}>{`${done}/${total} (${Math.round(percent)}%) ${progressTextSuffix}`}</Text>
    </Column>
  )
}
