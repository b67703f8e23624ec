import { type CSSProperties, memo } from 'react'
import { StyledLabel } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import type { NodeProps } from './NodeProps'
import { ButtonNode } from './NodeTypes/ButtonNode'
import { CategoryNode } from './NodeTypes/CategoryNode'
import { LinkNode } from './NodeTypes/LinkNode'

const nodeTypes: Partial<Record<string, typeof LinkNode>> = {
  Category: CategoryNode,
  Link: LinkNode,
  ClearButton: ButtonNode,
}

/** A row by the kind of its item; of an unknown kind, the label alone. */
export function TreeNode(props: NodeProps) {
  const Node = nodeTypes[props.item.__typename]
  return Node ? <Node {...props} /> : <StyledLabel>{props.item.value}</StyledLabel>
}

/** One row of the menu, with a line for each item that it lies within. */
export const StyledNode = memo(function StyledNode({ level, ...node }: NodeProps & { level: number }) {
  return (
    <>
      {level > 0 && node.isExpanded && (
        <span className="menu-lines" style={{ '--menu-level': level } as CSSProperties} />
      )}
      <TreeNode {...node} />
    </>
  )
})
