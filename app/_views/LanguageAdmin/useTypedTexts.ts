import type { GridApi } from '@mui/x-data-grid'
import { takeBack } from 'kits/session-native/luggage'
import { type RefObject, useState } from 'react'

/** What was typed into a cell, until the server has it. */
export interface TypedText {
  /** The phrase's. */
  id: string
  /** The key of the language's column. */
  field: string
  text: string
  /** Its save has failed. */
  isUnsaved?: boolean
}

const PARCEL = 'phrases'
const cellOf = ({ id, field }: { id: unknown; field: string }) => `${id} ${field}`

type Grid = RefObject<GridApi | null>

/** What stands in a cell that is still open, unless it is what stood there before. */
const readOpenCells = ({ current: grid }: Grid) =>
  Object.entries(grid?.state.editRows ?? {}).flatMap(([id, fields]) =>
    Object.entries(fields).flatMap(([field, { value }]): TypedText[] => {
      const text = String(value ?? '')
      return text === String(grid!.getRow(id)?.[field] ?? '') ? [] : [{ id, field, text }]
    }),
  )

/** The last text of each cell that the server may lack. No reload of the phrases takes it away. */
function createTypedTexts(grid: Grid, left: TypedText[] = []) {
  const texts = new Map(left.map((typed) => [cellOf(typed), typed]))
  return {
    all: () => [...texts.values()],
    find: (cell: { id: unknown; field: string }) => texts.get(cellOf(cell)),
    set: (typed: TypedText) => void texts.set(cellOf(typed), typed),
    delete: (typed: TypedText) => void texts.delete(cellOf(typed)),
    /** Whether anything would be lost with the page. What is on its way isn't. */
    hasUnsaved: () => [...texts.values()].some(({ isUnsaved }) => isUnsaved) || readOpenCells(grid).length > 0,
    /** What goes along when the session ends. */
    pack() {
      const content = [...texts.values(), ...readOpenCells(grid)].map((typed) => ({ ...typed, isUnsaved: true }))
      return content.length ? { name: PARCEL, content } : undefined
    },
  }
}
export type TypedTexts = ReturnType<typeof createTypedTexts>

export function useTypedTexts(grid: Grid) {
  const [typedTexts] = useState(() => createTypedTexts(grid, takeBack<TypedText[]>(PARCEL)))
  return typedTexts
}
