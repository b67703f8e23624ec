import { useSortable } from '@dnd-kit/react/sortable'
import { memo } from 'react'
import { type BuilderField, useFormState } from '../FormBuilderContext'
import { FormFieldCard, type FormFieldCardProps } from './FormFieldCard'

interface FormFieldCardByIdProps extends Pick<FormFieldCardProps, 'onRemove' | 'closedBy' | 'isMoved'> {
  fieldId: BuilderField['id']
  index: number
}

/** The card of one field, which is put in its place by its head. It is drawn anew for changes of this field alone. */
export const FormFieldCardById = memo(function FormFieldCardById({
  fieldId,
  index,
  isMoved,
  ...card
}: FormFieldCardByIdProps) {
  const field = useFormState(({ fields }) => fields.find(({ id }) => id === fieldId))
  const { ref, handleRef, isDropping } = useSortable({
    id: fieldId,
    index,
    data: { name: field?.name },
    transition: { duration: 200 },
  })
  return (
    field && <FormFieldCard {...card} field={field} isMoved={isMoved || isDropping} ref={ref} handleRef={handleRef} />
  )
})
