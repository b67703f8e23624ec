import { keyframes } from '@emotion/react'
import { LOW_WINDOW } from 'kits/settings-theme/lowWindow'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react'
import type { QueuedToast } from './queue'
import { Toast } from './Toast'
import { ToastVariant } from './ToastFrame'

const enter = keyframes({ from: { opacity: 0, transform: 'scale(0.95)' } })
const leave = keyframes({ from: { gridTemplateRows: '1fr' }, to: { opacity: 0, gridTemplateRows: '0fr' } })

const hidden = { display: 'none' }
const Place = styled('div')({
  display: 'grid',
  maxWidth: '100%',
  animationName: enter,
  animationFillMode: 'both',
  '& > div': { minWidth: 0, minHeight: 0, padding: '0.25rem 0' },
  // not the space around it: what lies there stays usable
  '& > div > *': { pointerEvents: 'auto' },
  '&[data-leaving]': {
    animationName: leave,
    '& > div': { overflow: 'hidden' },
    '& > div > *': { pointerEvents: 'none' },
  },
  // It stays for long, and would cover what is in a dialog, in a panel that fills a phone, or all of a low window. A phone's menu
  // is a dialog, too, and out of reach while it is closed. Elsewhere it shrinks where there is too little room for all.
  'body:has(:is([aria-modal=true], [data-fills-window]):not([inert])) &[data-holds-work]': hidden,
  [`@media ${LOW_WINDOW}`]: { '&[data-holds-work]': hidden },
  '&[data-holds-work]': { minHeight: 0 },
  '@media (prefers-reduced-motion: reduce)': { '&, &[data-leaving]': { animationName: 'none' } },
})

function watchPage(onChange: () => void) {
  document.addEventListener('visibilitychange', onChange)
  return () => document.removeEventListener('visibilitychange', onChange)
}
const isPageHidden = () => document.hidden

interface ShownToastProps {
  toast: QueuedToast
  onExpired: () => void
  onGone: () => void
}

export function ShownToast({ toast, ...events }: ShownToastProps) {
  const { key, message, variant, content, persist, holdsWork, isLeaving, autoHideDuration = 5000 } = toast
  const isInDoubt = toast.isInDoubt && toast.doubts.length > 0
  const { enter, exit } = toast.transitionDuration ?? { enter: 200, exit: 200 }
  const [isHeld, setIsHeld] = useState(false)
  // While somebody is elsewhere, news may pile up and go. A failure is told by nothing else.
  const isUnseen = useSyncExternalStore(watchPage, isPageHidden) && variant === ToastVariant.error
  const onExpired = useEffectEvent(events.onExpired)
  const onGone = useEffectEvent(events.onGone)

  useEffect(() => {
    if (!isLeaving) return
    const timer = setTimeout(() => onGone(), exit)
    return () => clearTimeout(timer)
  }, [isLeaving, exit])

  // Nobody loses a toast under the pointer or with the focus in it; the time starts anew afterwards.
  useEffect(() => {
    if (persist || isHeld || isInDoubt || isUnseen || isLeaving) return
    const timer = setTimeout(() => onExpired(), autoHideDuration)
    return () => clearTimeout(timer)
  }, [persist, isHeld, isInDoubt, isUnseen, isLeaving, autoHideDuration])

  return (
    <Place
      data-leaving={isLeaving || undefined}
      data-holds-work={holdsWork}
      style={{ animationDuration: `${isLeaving ? exit : enter}ms` }}
      onPointerOver={() => setIsHeld(true)} // "enter" isn't told of one that has replaced another under the pointer
      onPointerLeave={() => setIsHeld(false)}
      onFocus={() => setIsHeld(true)}
      onBlur={() => setIsHeld(false)}
    >
      <div>{content ? content(key, message) : <Toast id={key} text={message} {...{ variant, persist }} />}</div>
    </Place>
  )
}
