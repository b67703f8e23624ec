import { useMenuContext } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { ClearButtonRow } from '~/_components/MenuRedesign/Shared/StyledComponents/ClearButtonRow'
import type { NodeProps } from '../NodeProps'

/** Ends the filter. */
export function ButtonNode({ isExpanded, tabIndex }: NodeProps) {
  const { onClear, onFocus } = useMenuContext()!
  return <ClearButtonRow isNarrow={!isExpanded} {...{ tabIndex, onClear, onFocus }} />
}
