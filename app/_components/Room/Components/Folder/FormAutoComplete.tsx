/*
 * Picks one form out of formOptions and tells the parent only about a real choice. While the
 * picker is emptied the folder keeps its form, and the old choice is shown again once the focus
 * leaves.
 */
import { type FocusEvent, useMemo, useState } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

/**
 * One shared array, so that an empty value keeps its identity between renders.
 */
const none: never[] = []

interface FormAutoCompleteProps {
  form: SearchEntity
  formOptions: SearchEntity[]
  onChange: (form: SearchEntity) => void
  disabled?: boolean
}

/** The form of a folder's posts. A folder always has one: an emptied picker only makes way for another choice. */
export function FormAutoComplete({ form, formOptions, onChange, disabled }: FormAutoCompleteProps) {
  const label = useTranslate({ id: 'form_name' })
  const [isEmptied, setIsEmptied] = useState(false)
  const chosen = formOptions.find(({ id }) => id === form.id)
  const value = useMemo(() => (chosen && !isEmptied ? [chosen] : none), [chosen, isEmptied])
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent) => {
    // A move within the picker keeps it empty. Without a relatedTarget, contains(null) is false,
    // so the choice comes back.
    if (!currentTarget.contains(relatedTarget)) setIsEmptied(false)
  }
  return (
    <AutoComplete
      label={label}
      disabled={disabled}
      options={formOptions}
      value={value}
      onStateChange={([option]) => {
        setIsEmptied(!option)
        if (option) onChange(option)
      }}
      onBlur={handleBlur}
    />
  )
}
