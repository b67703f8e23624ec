import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { type HeaderTab, ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'

/** Of one height, whatever the tab holds: else the dialog would jump with each. */
const Frame = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  width: '38rem',
  maxWidth: '100%',
  height: 'min(44rem, 100dvh - 7rem)',
})
const Head = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  padding: '1rem 1rem 0.5rem',
  background: theme.color.white,
  '& > h2': { paddingRight: '1.5rem' }, // clear of the button that closes the dialog
  '& > div': { maxWidth: '28rem' }, // as wide as the fields below
}))
const Rest = styled('div')({ flex: 1, minHeight: 0 })

/** What a tab holds: it scrolls, and its buttons stay at its end. */
export const TabBody = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  minHeight: '100%',
  padding: '1rem',
  '&& > :last-child': { marginTop: 'auto' },
})

export const TabFields = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  maxWidth: '28rem',
})

interface SettingsDialogProps {
  titleId?: string
  title: ReactNode
  /** Stands below the title. */
  choice?: ReactNode
  tabs: HeaderTab[]
  defaultSelected?: number
}

/** The frame of a dialog in which a directory or a sign-in server is set up. */
export function SettingsDialog({ titleId, title, choice, ...tabs }: SettingsDialogProps) {
  useMakeWayForRoute()
  return (
    <Frame>
      <Head>
        <T4 as="h2" id={titleId}>
          {title}
        </T4>
        {choice}
      </Head>
      <Rest>
        <ScrollAdjustableTabHeader tertiary {...tabs} />
      </Rest>
    </Frame>
  )
}
