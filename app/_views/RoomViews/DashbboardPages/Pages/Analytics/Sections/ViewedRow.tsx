/*
 * Renders one clickable row: an optional icon, a name and a view count. A click anywhere on it
 * pushes href onto the router's history. A null or missing name is turned into an empty string
 * before its references are decoded, so the row still shows its count.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { useHistory } from 'kits/router/AppRouter'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { GenericLinkBase } from '~/_components/ListItems/Base/GenericLinkBase'

const Parts = styled('span')({ display: 'flex', alignItems: 'center', gap: '0.5rem', width: '100%', minWidth: 0 })
/**
 * The zero minWidth lets this flex item shrink below its text width; without it a long name would
 * not be cut with an ellipsis.
 */
const Name = styled(T4)({ flex: 1, minWidth: 0, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })

interface ViewedRowProps {
  icon?: ReactNode
  name?: string | null
  views: ReactNode
  /** Where it leads. */
  href: string
}

/** Something that was viewed, and how often. */
export function ViewedRow({ icon, name, views, href }: ViewedRowProps) {
  const history = useHistory()
  return (
    <GenericLinkBase padded onClick={() => history.push(href)}>
      <Parts>
        {icon}
        <Name as="span">{decodeReferences(name ?? '')}</Name>
        <T6 as="span">{views}</T6>
      </Parts>
    </GenericLinkBase>
  )
}
