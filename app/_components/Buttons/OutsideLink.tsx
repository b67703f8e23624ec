import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Anchor = styled('a')(({ theme }) => ({
  color: readableInk(theme.color.derivedSecondary, theme),
  overflowWrap: 'anywhere',
}))

interface OutsideLinkProps {
  /** A web address. */
  href: string
  children: ReactNode
}

/** Leads out of the client: to another tab, or from the phone shell to the device's own browser. */
export const OutsideLink = ({ href, children }: OutsideLinkProps) => (
  <Anchor
    href={href}
    onClick={(event) => {
      event.preventDefault()
      openExternal(href)
    }}
  >
    {children}
  </Anchor>
)
