import { readableInk, styled, T7 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { useRequiredFieldsContext } from '~/_components/Post/PostContext/RequiredFieldsContext'
import { leadTo } from '~/_helpers/leadTo'

const Mark = styled(T7)(({ theme }) => ({ color: readableInk(theme.color.primary, theme), textAlign: 'right' }))

/** Of a file that readers have to complete. It comes into view when they are reminded, and its file lights up. */
export function RequiredMark() {
  const mark = useRef<HTMLDivElement>(null)
  const isPulsing = !!useRequiredFieldsContext()?.shouldBeNotified
  useEffect(() => {
    if (isPulsing) leadTo(mark.current!.parentElement!, null)
  }, [isPulsing])
  return (
    <Mark as="div" ref={mark} data-pulse={isPulsing || undefined}>
      required *
    </Mark>
  )
}
