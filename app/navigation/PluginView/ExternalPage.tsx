import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useOpening } from './useOpening'
import { useOpenOutside } from './useOpenOutside'
import type { PluginLink } from './usePluginLink'

const StyledExternalPlaceholder = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '1rem',
  height: '100%',
  padding: '1rem',
  color: theme.color.neutral[600],
  textAlign: 'center',
}))
const StyledOpenLink = styled(Button)({ width: 'fit-content' })

/** The outside page in a window of its own, and a way to open it again. */
export function ExternalPage({ link }: { link: PluginLink }) {
  const [outcome, setOutcome] = useState<{ hasOpened: boolean }>()
  const [isOpening, setIsOpening] = useState(true)
  const openOutside = useOpenOutside(link)
  const open = async () => {
    setIsOpening(true)
    setOutcome({ hasOpened: await openOutside() })
    setIsOpening(false)
  }
  useOpening(link, open)

  if (!outcome) return <Loader size={100} />
  if (link.screenType !== 'external') return null
  return (
    <StyledExternalPlaceholder>
      {outcome.hasOpened && <T4>This link has opened in an external window</T4>}
      <StyledOpenLink text="Open Link again" loading={isOpening} onClick={open} />
    </StyledExternalPlaceholder>
  )
}
