import { usePrevious } from 'kits/react-tools/usePrevious'
import { styled } from 'kits/settings-theme/themeIndex'
import { memo, type ReactNode, useEffect, useRef, useState } from 'react'

const DEFAULT_TRANSITION_TIME = '350ms'

const Page = styled('section')(({ theme }) => ({
  position: 'absolute',
  inset: 0,
  overflow: 'hidden auto',
  scrollPaddingBottom: '4.5rem', // a step may have a button that floats there
  background: theme.color.white,
  outlineOffset: -2, // the dialog cuts off what stands out
  transition: `transform ${DEFAULT_TRANSITION_TIME}`,
  '&[inert]': {
    visibility: 'hidden',
    transition: `transform ${DEFAULT_TRANSITION_TIME}, visibility 0s ${DEFAULT_TRANSITION_TIME}`,
  },
  '@media (prefers-reduced-motion: reduce)': { '&, &[inert]': { transition: 'none' } },
}))

/** What is typed on one page draws no other. */
const DrawnWhenShown = memo(
  ({ children }: { isShown: boolean; children: ReactNode }) => children,
  (_, { isShown }) => !isShown,
)

interface ActionWizardContentPageProps {
  title: string
  /** In steps from the shown page. */
  distance: number
  children: ReactNode
}

/** It is built once its turn is near, and keeps its state from then on. */
export function ActionWizardContentPage({ title, distance, children }: ActionWizardContentPageProps) {
  const [isBuilt, setIsBuilt] = useState(false)
  if (!isBuilt && Math.abs(distance) <= 1) setIsBuilt(true)

  const isShown = distance === 0
  const wasShown = usePrevious(isShown)
  const page = useRef<HTMLElement>(null)
  useEffect(() => {
    if (isShown && wasShown === false) page.current?.focus({ preventScroll: true })
  }, [isShown, wasShown])
  return (
    <Page
      ref={page}
      tabIndex={-1}
      aria-label={title}
      inert={!isShown}
      // without a transform the present page can hold what is placed by the window
      style={{ transform: isShown ? undefined : `translateX(${100 * Math.sign(distance)}%)` }}
    >
      {isBuilt && <DrawnWhenShown isShown={isShown}>{children}</DrawnWhenShown>}
    </Page>
  )
}
