import { ownValue } from 'kits/react-tools/ownValue'
import { useMemo } from 'react'
import { DefaultFieldTypePlaceholder } from './fieldTypes/DefaultFieldTypePlaceholder'
import type { FieldComponentProps, FormField } from './fieldTypes/FieldComponentProps'
import { fieldTypeComponentMap } from './fieldTypes/fieldTypeComponentMap'
import { usePostContextState, usePostContextStore } from './PostContext/PostContext'
import type { PostContextState } from './PostContext/PostContextState'
import { ActionTypes } from './PostContext/reducer'
import { ModeTypes } from './PostContext/types'
import { canHold, readSaved } from './readSaved'
import { shouldShow } from './shouldShow'
import { useTranslatedText } from './TranslatedPost/TranslatedPostContext'
import { ValidationWrapper } from './ValidationWrapper'

/**
 * What a post says of one field. A field that takes no more is drawn anew for its own changes only. What was pre-filled is
 * among the local entries, and must not come back once these are dropped.
 */
function readField({ name, type, security }: FormField, post: PostContextState) {
  const { state, saved, lastSaved, chosenEntities, mode, isAdmin } = post
  const entered = ownValue(state.content.form, name)?.value
  const localValue = canHold(type, entered) ? entered : undefined
  // beside an own entry the saved value only tells names
  const known = localValue === undefined ? saved : lastSaved
  return {
    isRead: mode === ModeTypes.view,
    isShown: shouldShow({ saved, mode, isAdmin, name, type, security }),
    localValue,
    savedValue: readSaved(type, ownValue<{ value: unknown }>(known?.content?.form, name)?.value),
    chosen: ownValue(chosenEntities, name),
  }
}

interface PostFieldProps {
  field: FormField
  /** The element of each type. */
  fieldTypes?: typeof fieldTypeComponentMap
}

/** One field of the post's form, if the member gets to see it. */
export function FieldComponent({ field, fieldTypes = fieldTypeComponentMap }: PostFieldProps) {
  const post = usePostContextStore()
  const name = field.name ?? ''
  const { isShown, isRead, savedValue, ...values } = usePostContextState((state) => readField(field, state))
  const translated = useTranslatedText(savedValue, ({ fields }) => ownValue(fields, name))
  // what readers change in the published post is stored as it was chosen
  const isOnlyRead = isRead && !field.options?.allowInlineEditingBlocks
  const handlers = useMemo(
    (): Pick<FieldComponentProps, 'onChange' | 'onDefault'> => ({
      onChange(value, chosen) {
        const { dispatch, setChosenEntities } = post.get()
        if (chosen) setChosenEntities(name, chosen)
        dispatch({ type: ActionTypes.updateForm, formUpdates: { [name]: { value } } })
      },
      onDefault: (value) => post.get().setFormDefaults({ [name]: { value } }),
    }),
    [post, name],
  )
  if (!isShown) return null
  const Field = ownValue(fieldTypes, field.type)
  if (!Field)
    return (
      <ValidationWrapper inputName={name}>
        <DefaultFieldTypePlaceholder type={field.type} />
      </ValidationWrapper>
    )
  const { id, label, values: choices, options, required, validationRegex, security } = field
  const settings = { id, label: label ?? undefined, values: choices, options, required, validationRegex, security }
  return <Field name={name} {...settings} {...values} savedValue={isOnlyRead ? translated : savedValue} {...handlers} />
}
