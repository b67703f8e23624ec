import type { ReactNode } from 'react'
import { OutsideLink } from '~/_components/Buttons'

/** Says what to do first, with a link to the article that explains it. */
export const SetupHelp = ({ href, children }: { href: string; children: ReactNode }) => (
  <div>
    Please follow <OutsideLink href={href}>these instruction</OutsideLink>
    {children}
  </div>
)
