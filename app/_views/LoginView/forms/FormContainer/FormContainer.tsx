import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/** Puts the card at 40 % of the free height, and 8 px below the top where nothing is free. */
const Page = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  minHeight: '100%',
  '&::before': { content: '""', flex: '2 0 8px' },
  '&::after': { content: '""', flex: '3 0 8px' },
})

const Card = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  width: '22rem',
  maxWidth: 'calc(100vw - 1rem)',
  padding: '1.5rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: theme.shadow.medium,
  animation: 'form-container-appears 750ms',
  '@keyframes form-container-appears': { from: { opacity: 0 } },
}))

const Logo = styled('img')({ display: 'block', width: '100%', marginBottom: '1.5rem', borderRadius: 6 })

/** The one card of every signed-out screen: the tenant's logo above a form. */
export function FormContainer({ children }: { children: ReactNode }) {
  const { app_logo, app_name } = useAppSettings()
  return (
    <Page>
      <Card>
        {app_logo && <Logo src={app_logo} alt={app_name} />}
        {children}
      </Card>
    </Page>
  )
}
