import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { Activity, type ReactNode, useEffect, useRef, useState } from 'react'
import { Translate } from '~/_translate/Translate'

/** Puts the card at 40 % of the free height, and 8 px below the top where nothing is free. */
const Page = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  minHeight: '100%',
  '&::before': { content: '""', flex: '2 0 0', minHeight: 8 },
  '&::after': { content: '""', flex: '3 0 0', minHeight: 8 },
})

const Card = styled('div', { shouldForwardProp: (name) => name !== 'isFirst' })<{ isFirst: boolean }>(
  ({ theme, isFirst }) => ({
    boxSizing: 'border-box',
    width: '22rem',
    maxWidth: 'calc(100vw - 1rem)',
    // Large text needs the width for itself. What stands last has some space of its own.
    padding: '1.5rem min(1.5rem, 7.5vw) 1rem',
    borderRadius: 6,
    background: theme.color.white,
    boxShadow: cardShadow(theme),
    outline: 'none',
    animation: isFirst ? 'form-container-appears 750ms' : undefined,
    '@keyframes form-container-appears': { from: { opacity: 0 } },
  }),
)

const Logo = styled('img')({
  display: 'block',
  width: '100%',
  maxHeight: '40vh', // leaves the form in view below an upright logo
  marginBottom: '1.5rem',
  borderRadius: 6,
  objectFit: 'contain',
})

/** From one form to the next the card stands still. */
let hasAppeared = false

interface FormContainerProps {
  /** A single sign-on is under way elsewhere. */
  wait?: boolean
  /** Has the form back; whoever signs on after all still comes in. */
  onCancel?: () => void
  children: ReactNode
}

/** The one card of every signed-out screen: the tenant's logo above a form. */
export function FormContainer({ wait, onCancel, children }: FormContainerProps) {
  const { app_logo, app_name } = useAppSettings()
  const [isFirst] = useState(() => !hasAppeared)
  const card = useRef<HTMLDivElement>(null)
  useEffect(() => {
    hasAppeared = true
  }, [])
  // What had the focus may be gone, like the link that led here: keyboards and screen readers go on from the card.
  useEffect(() => {
    if (document.activeElement === document.body) card.current?.focus({ preventScroll: true })
  })
  return (
    <Page>
      <Card ref={card} tabIndex={-1} isFirst={isFirst}>
        {app_logo && <Logo src={app_logo} alt={app_name} />}
        {wait && (
          <>
            <Loader size={45} isRelative text={<Translate id="waiting" />} />
            <Button tertiary center text={<Translate id="cancel" defaultText="Cancel" />} onClick={onCancel} />
          </>
        )}
        {/* What was typed is still there when the form comes back. */}
        <Activity mode={wait ? 'hidden' : 'visible'}>{children}</Activity>
      </Card>
    </Page>
  )
}
