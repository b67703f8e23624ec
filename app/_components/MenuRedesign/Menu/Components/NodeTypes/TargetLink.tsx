import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import type { MouseEvent } from 'react'
import { Link, type LinkProps } from 'react-router'
import { linkTarget } from './linkTarget'

interface TargetLinkProps extends Omit<LinkProps, 'to'> {
  /** As the menu has it. */
  href?: string
}

/** Leads where a link of the menu does. One that leads nowhere is a mere text. */
export function TargetLink({ href, onClick, ...link }: TargetLinkProps) {
  const target = linkTarget(href)
  if (!target) return <span className={link.className}>{link.children}</span>

  const handleClick = (event: MouseEvent<HTMLAnchorElement>) => {
    if (event.ctrlKey || event.metaKey || event.shiftKey) return // the browser opens it apart
    if (target.isOutside) {
      event.preventDefault()
      openExternal(target.to)
    }
    onClick?.(event)
  }
  return <Link {...link} to={target.to} onClick={handleClick} />
}
