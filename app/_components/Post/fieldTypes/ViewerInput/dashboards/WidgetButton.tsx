/*
 * The button that opens the list of one answer, with its label and how many gave it. It takes the
 * counts from the query by post and filter and lets countOf pick the number that the filter is
 * about.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { MenuButtonProps } from '~/_components/Buttons/ButtonWithMenu'
import { type ResponseFilter, usePostViewerInputCounts } from '~/graphql/hooks/posts/postsHooksIndex'
import { GrowingButton } from '../GrowingButton'
import { countOf } from './countOf'

const Content = styled('span')({ display: 'flex', gap: '0.5rem', padding: '0 0.25rem 0 0.75rem' })
/**
 * Digits of equal width keep the button from shifting when one digit of the count changes.
 */
const Count = styled('span')(({ theme }) => ({
  flexShrink: 0,
  color: theme.color.neutral[500],
  fontVariantNumeric: 'tabular-nums',
}))

interface WidgetButtonProps extends MenuButtonProps {
  postId: number
  headerText: string
  responseFilter: ResponseFilter
}

export function WidgetButton({ postId, headerText, responseFilter, active, onClick }: WidgetButtonProps) {
  const { data } = usePostViewerInputCounts({ postId, responseFilter })
  // Both an unknown count and a real zero give 0, and neither is shown: the button reads
  // "Attending" at first and "Attending 2" once the counts are there.
  const count = countOf(responseFilter, data)
  return (
    <GrowingButton
      type="button"
      tertiary
      withBorder
      width="auto"
      active={active}
      aria-haspopup="dialog"
      aria-expanded={active}
      onClick={onClick}
    >
      <Content>
        {headerText} {count > 0 && <Count>{count}</Count>}
      </Content>
    </GrowingButton>
  )
}
