import { lazyPart } from 'kits/loaders/lazyPart'
import { useIsNear } from 'kits/react-tools/useIsNear'
import { styled } from 'kits/settings-theme/themeIndex'
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react'
import { PaperSkeleton } from './Paper'

const Frame = styled('span')(({ theme: { color } }) => ({
  position: 'relative',
  display: 'inline-block',
  boxSizing: 'border-box',
  overflow: 'auto',
  width: 'var(--frame-width)',
  height: 'var(--frame-height)',
  maxWidth: '100%',
  border: `1px solid ${color.neutral[200]}`,
  borderRadius: 6,
  backgroundColor: color.neutral[100],
  outlineOffset: -2, // else dialogs cut the ring off
  // Whatever it holds, it is as large as the frame of a page would be.
  contain: 'strict',
  containIntrinsicSize: '300px 150px',
}))

export interface DocumentViewProps {
  url: string
  /** What the document is called. */
  name: string
  /** Stands in the place of what can't be read. */
  fallback: ReactNode
  onUnreadable?: () => void
  /** Keys scroll it from the start. */
  autoFocus?: boolean
  id?: string
  className?: string
  style?: CSSProperties
}

const Pages = lazyPart(() => import('./DocumentPages'), <PaperSkeleton />, { Missing: ({ fallback }) => fallback })

/** Shows a PDF document. It is read when it comes near the window. */
export function DocumentView({ url, name, fallback, onUnreadable, autoFocus, ...frame }: DocumentViewProps) {
  const place = useRef<HTMLSpanElement>(null)
  const isNear = useIsNear(place)
  const [unreadable, setUnreadable] = useState<string>()
  useEffect(() => {
    if (autoFocus) place.current?.focus()
  }, [autoFocus])

  if (unreadable === url) return fallback
  const handleFailure = () => {
    setUnreadable(url)
    onUnreadable?.()
  }
  return (
    // It takes the focus to be scrolled by keyboard.
    <Frame {...frame} ref={place} role="region" aria-label={name} tabIndex={0}>
      {isNear && <Pages key={url} url={url} fallback={fallback} onFailure={handleFailure} />}
    </Frame>
  )
}
