import { createFilterOptions } from '@mui/material/Autocomplete'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { useStillWhilePressed } from 'kits/react-tools/useStillWhilePressed'
import { type UIEvent, useEffect, useLayoutEffect, useMemo, useReducer, useRef, useState } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { generateUnknownOption, getDynamicOptions, MENU_PLACEHOLDER, putNamedFirst } from './autoCompleteCallbacks'

const ROWS = 100
const showAll = (options: SearchEntity[]) => options

const filterByLabel = (options: SearchEntity[], text: string) => {
  const wanted = text.trim().toLowerCase()
  return options.filter(({ label }) => label?.toLowerCase().includes(wanted))
}

interface OptionList {
  options: SearchEntity[]
  suppressionList: string[]
  loading?: boolean
  allowCreateOption: boolean
  /** Typed in the field. */
  text: string
  /** The options are filtered already, and come page by page. */
  isAsync: boolean
  /** They answer an earlier text; those that meet the new one can be chosen already. */
  isOutdated: boolean
  failure?: string
}

/** What the open list shows, how it filters, and its element's properties. */
export function useOptionList({
  options,
  suppressionList,
  loading,
  text,
  allowCreateOption,
  isAsync,
  isOutdated,
  failure,
}: OptionList) {
  const filteredOptions = useMemo(() => {
    const suppressed = new Set(suppressionList)
    return options.filter(({ id }) => !suppressed.has(id))
  }, [options, suppressionList])
  const latestOptions = useMemo(() => {
    const createOption = text.trim() ? generateUnknownOption(text) : undefined
    const hits = isOutdated ? filterByLabel(filteredOptions, text) : filteredOptions
    return getDynamicOptions({
      filteredOptions: allowCreateOption ? hits : putNamedFirst(hits, text),
      createOption,
      allowCreateOption,
      loading: loading || isOutdated,
      failure,
    })
  }, [filteredOptions, text, allowCreateOption, loading, isOutdated, failure])
  const { list: shownOptions, onPointerDownCapture } = useStillWhilePressed(latestOptions)

  const list = useRef<HTMLUListElement>(null)
  const offset = useRef(0)

  // Drawn as far as it was scrolled: a thousand rows would hold up each key.
  const [drawn, setDrawn] = useState({ text, rows: ROWS })
  const rows = drawn.text === text ? drawn.rows : ROWS
  const filterOptions = useMemo(
    () => (isAsync ? showAll : createFilterOptions<SearchEntity>({ limit: rows, trim: true })),
    [isAsync, rows],
  )
  const onScroll = ({ currentTarget: { scrollTop, scrollHeight, clientHeight } }: UIEvent) => {
    offset.current = scrollTop
    if (!isAsync && rows < shownOptions.length && scrollTop + 3 * clientHeight > scrollHeight)
      setDrawn({ text, rows: rows + ROWS })
  }

  // The UI kit takes note of new rows only after they are painted, and a key pressed before that would start at the
  // top again. Drawing once more right away hurries it.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: these change the rows
  useLayoutEffect(drawAgain, [shownOptions, rows])

  // Once something is chosen, the UI kit scrolls the list to its top at many a drawing, in an effect just before this.
  const start = `${shownOptions.find(({ type }) => type !== MENU_PLACEHOLDER)?.id} ${text}`
  const isSameList = usePrevious(start) === start
  useLayoutEffect(() => {
    if (list.current) offset.current = list.current.scrollTop // whose event may still be to come
  })
  useEffect(() => {
    if (!isSameList) offset.current = 0
    else if (list.current && list.current.scrollTop !== offset.current) list.current.scrollTop = offset.current
  })

  // Tab goes on to the next field: browsers would stop at a list that scrolls, which closes as the field is left.
  const listProps = { ref: list, tabIndex: -1, onScroll, onPointerDownCapture }
  return { filteredOptions, shownOptions, filterOptions, listProps }
}
