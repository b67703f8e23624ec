import type { GridRenderCellParams } from '@mui/x-data-grid'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import type { KeyboardEvent } from 'react'

interface CellButtonProps
  extends Omit<ButtonProps, 'type' | 'tabIndex' | 'onKeyDown'>,
    Pick<GridRenderCellParams, 'tabIndex'> {}

/** The grid takes a blank for "page down". */
const keepBlank = (event: KeyboardEvent) => {
  if (event.key === ' ') event.stopPropagation()
}

/** A button in a cell, whose `tabIndex` it takes: the arrows lead to it, and Tab passes the whole grid in one step. */
export const CellButton = (props: CellButtonProps) => (
  <Button tertiary center style={{ verticalAlign: 'middle' }} {...props} type="button" onKeyDown={keepBlank} />
)
