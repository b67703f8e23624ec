import { useGoBack } from 'kits/router/useGoBack'
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps, MouseEvent, ReactNode } from 'react'
import { Link as RouterLink } from 'react-router'

const Text = styled(T5)(({ theme }) => ({
  width: 'fit-content',
  margin: '1rem auto 0',
  'a + &': { marginTop: 0 },
  padding: '0.75rem 0.5rem',
  borderRadius: 6,
  color: theme.color.neutral[600],
  textAlign: 'center',
  textDecoration: 'none',
  cursor: 'pointer',
}))

interface LinkProps extends Omit<ComponentProps<typeof Text>, 'onClick'> {
  children: ReactNode
  /** A path of the client. */
  to?: string
  /** To the screen before; without one, to `to`. */
  goBack?: boolean
}

/** Leads from one signed-out screen to another, on a line of its own. */
export function Link({ to = '/', goBack = false, ...text }: LinkProps) {
  const showScreenBefore = useGoBack(to)
  const handleClick = (event: MouseEvent) => {
    if (!goBack) return
    event.preventDefault()
    showScreenBefore()
  }
  return <Text as={RouterLink} {...{ to }} {...text} onClick={handleClick} />
}
