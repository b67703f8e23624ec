import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { isRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useStore } from 'kits/react-tools/useStore'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import {
  type MouseEvent,
  type ReactNode,
  type RefObject,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
} from 'react'
import { flushSync } from 'react-dom'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { TabBody } from '~/_components/TypeSettings/SettingsDialog'
import type { RowValues } from './syncValues'

const Rows = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  // the last one may be new, and has to have its height at once
  '& > :not(:last-child)': {
    contentVisibility: 'auto',
    containIntrinsicHeight: 'auto 4rem',
    overflowClipMargin: '0.5rem',
  },
})

/** They stay the same, for a row that is drawn anew only when it has changed. */
export interface RowHandlers<Row> {
  onUpdate: (id: string, change: Partial<Row>) => void
  onRemove: (id: string, event: MouseEvent) => void
}

const About = styled(T6)(({ theme }) => ({ margin: 0, color: theme.color.neutral[500] }))

/** As many as are in view at once; the others come right after them, without holding up the tab. */
const FIRST_ROWS = 10

/** Into the first field of a row, or onto the button that stands in its place. */
function focusIn(place: Element) {
  const target = place.querySelector<HTMLElement>('[role=combobox], input:enabled') ?? (place as HTMLElement)
  target.focus({ preventScroll: true })
}

/** The keyboard goes on in a row that was added, and next to one that was removed. */
function useRowHandlers<Row extends { id: string }>(
  form: RecordForm<RowValues<Row>>,
  emptyRow: Omit<Row, 'id'>,
  list: RefObject<HTMLElement | null>,
) {
  return useMemo((): RowHandlers<Row> & { onAdd: () => void } => {
    const change = (update: (rows: Row[]) => Row[]) => form.change(({ rows }) => ({ rows: update(rows) }))
    return {
      onAdd() {
        flushSync(() => change((rows) => [...rows, { ...emptyRow, id: crypto.randomUUID() } as Row]))
        focusIn(list.current!.lastElementChild!)
      },
      onUpdate: (id, part) => change((rows) => rows.map((row) => (row.id === id ? { ...row, ...part } : row))),
      onRemove(id, event) {
        if (isRepeatedClick(event)) return // the next row has come to where it was
        const at = form.get().values.rows.findIndex((row) => row.id === id)
        flushSync(() => change((rows) => rows.filter((row) => row.id !== id)))
        const { children, lastElementChild } = list.current!
        focusIn(children[at] ?? lastElementChild!)
      },
    }
  }, [form, emptyRow, list])
}

interface SyncRowsProps<Row extends { id: string }> {
  form: RecordForm<RowValues<Row>>
  /** Always the same. */
  emptyRow: Omit<Row, 'id'>
  isIncomplete: (row: Row) => boolean
  /** Says what the list is for while it is empty. */
  about: ReactNode
  addText: string
  savedText: string
  onSaved: () => void
  /** Stands beside the button that saves. */
  hint?: ReactNode
  /** Draws a row. */
  children: (row: Row, handlers: RowHandlers<Row>) => ReactNode
}

/** A list of a synchronisation, written row by row. A new row is completed before the next one. */
export function SyncRows<Row extends { id: string }>({
  form,
  emptyRow,
  isIncomplete,
  about,
  addText,
  savedText,
  onSaved,
  hint,
  children,
}: SyncRowsProps<Row>) {
  const { rows, failure } = useStore(form, ({ values: { rows }, failure }) => ({ rows, failure }))
  const list = useRef<HTMLDivElement>(null)
  const { onAdd, ...handlers } = useRowHandlers(form, emptyRow, list)
  const isOpening = useDeferredValue(false, true)
  const incompleteAt = rows.findIndex(isIncomplete)
  const isComplete = incompleteAt < 0
  const showIncomplete = useEffectEvent(() =>
    list.current?.children[incompleteAt]?.scrollIntoView({ behavior: 'smooth', block: 'nearest' }),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: once there is such a row, and not as others are written
  useEffect(() => void showIncomplete(), [isComplete, isOpening])
  useEffect(() => {
    if (failure) showIncomplete()
  }, [failure])

  return (
    <TabBody>
      <RecordFields form={form} isLeaving={() => false}>
        {!rows.length && <About as="p">{about}</About>}
        <Rows ref={list}>
          {(isOpening ? rows.slice(0, FIRST_ROWS) : rows).map((row) => children(row, handlers))}
          {isComplete && <Button tertiary width="fit-content" text={addText} rightIcon={faPlus} onClick={onAdd} />}
        </Rows>
      </RecordFields>
      <FormEnd form={form}>
        {hint}
        <SaveButton form={form} savedText={savedText} onSaved={onSaved} />
      </FormEnd>
    </TabBody>
  )
}
