import { isEqual } from 'es-toolkit'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useState } from 'react'
import type { LinkParam } from './MenuLinkOptions'

interface ParamRow {
  key: string
  param: LinkParam
}

function toRows(params: LinkParam[], before: ParamRow[] = []): ParamRow[] {
  if (params.length === before.length) return params.map((param, index) => ({ ...before[index]!, param }))
  const free = [...before]
  return params.map((param) => {
    const index = free.findIndex((row) => isEqual(row.param, param))
    const [row] = index < 0 ? [] : free.splice(index, 1)
    return { key: row?.key ?? crypto.randomUUID(), param }
  })
}

/** Gives each parameter a row that stays its own: a colleague's may come or go above the one that is being written. */
export function useParamRows(params: LinkParam[]) {
  const [rows, setRows] = useState(() => toRows(params))
  useOnChange(params, () => setRows(toRows(params, rows)))
  return rows
}
