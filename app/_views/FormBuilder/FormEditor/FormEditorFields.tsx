/*
 * Draws a card for each field and lets the cards be sorted by pointer or keyboard, and removed.
 * Only ids are handed down; a card looks up its own field. A drag first marks the moved card,
 * which folds its details away, and at its end writes the new order to the form's state.
 */
import { DragDropProvider, KeyboardSensor, PointerSensor } from '@dnd-kit/react'
import { useCallback, useState } from 'react'
import { flushSync } from 'react-dom'
import { orderAfterDrop } from '~/_components/Sorting/orderAfterDrop'
import { useSpokenSorting } from '~/_components/Sorting/useSpokenSorting'
import { glideThrough } from '~/_helpers/glideThrough'
import { type BuilderField, useFormState } from '../FormBuilderContext'
import { useFormFieldsState } from '../FormBuilderContext/useFormFieldsState'
import { FormFieldCardById } from './FormFieldCardById'
import { findCards } from './findCards'

/** The cards of all fields, in the order in which posts show them. */
export function FormEditorFields() {
  const ids = useFormState(({ fields }) => fields.map(({ id }) => id))
  // Fields that were added here have a string as id until they are stored. One that a colleague
  // stored comes with a number, so it doesn't change this count and closes no cards.
  const added = useFormState(({ fields }) => fields.filter(({ id }) => typeof id === 'string').length)
  // Counted apart from `added`: when a new field is removed again, `closedBy` goes from "1-0" to
  // "0-1", while a sum would stay 1 and leave the cards open.
  const [removed, setRemoved] = useState(0)
  const [movedId, setMovedId] = useState<BuilderField['id']>()
  const { setFormFields } = useFormFieldsState()
  const plugins = useSpokenSorting()

  const remove = useCallback(
    ({ fieldId }: { fieldId: BuilderField['id'] }) => {
      const cards = [...findCards()]
      const place = cards.findIndex(({ id }) => id === `field-${fieldId}`)
      // The next card, or for the last one the card before it.
      const neighbour = cards[place + 1] ?? cards[place - 1]
      neighbour?.focus({ preventScroll: true }) // the button goes, and would take the focus along
      glideThrough(() => {
        setRemoved((count) => count + 1)
        setFormFields((fields) => fields.filter(({ id }) => id !== fieldId))
      }, findCards)
    },
    [setFormFields],
  )

  // Kept in state so that later renders hand over the same sensors.
  const [sensors] = useState(() => [
    PointerSensor,
    KeyboardSensor.configure({
      preventActivation(event, source) {
        const isPrevented = KeyboardSensor.defaults.preventActivation(event, source)
        // Without the flush React could draw the folded card only after it was measured at its
        // full height.
        if (!isPrevented) flushSync(() => setMovedId(source.id)) // it measures the card right after this
        return isPrevented
      },
    }),
  ])
  return (
    <DragDropProvider
      sensors={sensors}
      plugins={plugins}
      onBeforeDragStart={({ operation }) => setMovedId(operation.source?.id)}
      onDragEnd={(event) => {
        setMovedId(undefined)
        setFormFields((fields) => orderAfterDrop(fields, event))
      }}
    >
      {ids.map((id, index) => (
        <FormFieldCardById
          key={id}
          fieldId={id}
          index={index}
          isMoved={id === movedId}
          closedBy={`${added}-${removed}`}
          onRemove={remove}
        />
      ))}
    </DragDropProvider>
  )
}
