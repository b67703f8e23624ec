import { useApolloClient } from '@apollo/client/react'
import { debounce } from 'es-toolkit/function'
import { createStore, type Store } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { useUpdateForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { isHiddenName, isReservedType, reservedName, reservedType } from '~/graphql/hooks/forms/hiddenForms'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { emptyForm, type FormState, formRules, toFieldInput, toFormState } from './FormState'
import { useRemovedFields } from './useRemovedFields'

/** What waits until typing pauses. */
interface ShownForm {
  modeType: ModeTypes
  /** As the preview shows it. */
  shownForm: FormState
  /** It differs from what is stored. */
  isEdited: boolean
}

interface FormBuilderState {
  /** The form as it is being built: `useFormState` reads it. */
  formState: RecordForm<FormState>
  /** Takes an updater of the latest values, which returns the keys that change. */
  setFormState: RecordForm<FormState>['change']
  /** What others have removed from the form since it was opened, or since this was asked. */
  takeRemovedNames: () => string[]
  shown: Store<ShownForm>
  setModeType: (modeType: ModeTypes) => void
}

export const FormBuilderContext = createContext<FormBuilderState | null>(null)

/** It stays the same one as long as the form is built: a key draws only what reads what it changes. */
export const useFormBuilderContext = () => useContext(FormBuilderContext)!

/** Reads the form as it is at each key. */
export const useFormState = <Part,>(select: (form: FormState) => Part) =>
  useStore(useFormBuilderContext().formState, ({ values }) => select(values))

/** Reads what preview and floating bar show: it follows once typing pauses. */
export const useShownForm = <Part,>(select: (shown: ShownForm) => Part) =>
  useStore(useFormBuilderContext().shown, select)

const PAUSE = 500

interface FormBuilderContextProviderProps {
  /** The stored form. A newer version of it is taken over. */
  form: FormDetails
  children?: ReactNode
}

/** Holds a form while it is built. */
export function FormBuilderContextProvider({ form, children }: FormBuilderContextProviderProps) {
  const formId = form.id
  const client = useApolloClient()
  const { updateForm } = useUpdateForm({ formId })
  const formWithConvertedFields = useMemo(() => toFormState(form), [form])
  const removed = useRemovedFields()
  const formState = useRecordForm<FormState>({
    name: `form ${formId}`,
    empty: emptyForm,
    held: formWithConvertedFields,
    rules: formRules,
    async read() {
      const { data } = await readAnew(client, { query: GET_FORM, variables: { formId } })
      return data?.getForm && toFormState(data.getForm)
    },
    async save({ fields, ...values }, { changes }) {
      if (changes.type !== undefined && isReservedType(values.type)) throw reservedType
      if (changes.name !== undefined && isHiddenName(values.name)) throw reservedName
      return toFormState(await updateForm({ ...values, fields: fields.map(toFieldInput) }))
    },
    onOthersChanges: removed.note,
  })

  const [shown] = useState(() =>
    createStore<ShownForm>({ modeType: ModeTypes.edit, shownForm: formState.get().values, isEdited: false }),
  )
  useEffect(() => {
    const show = () => shown.set({ shownForm: formState.get().values, isEdited: formState.isChanged() })
    const showLater = debounce(show, PAUSE)
    let { round } = formState.get()
    const unsubscribe = formState.subscribe(() => {
      showLater()
      if (formState.get().round !== round) showLater.flush() // the way back shows at once
      round = formState.get().round
    })
    return () => {
      unsubscribe()
      showLater.cancel()
    }
  }, [formState, shown])

  const state = useMemo(
    () => ({
      formState,
      setFormState: formState.change,
      takeRemovedNames: () => removed.takeNames(formState.get().values),
      shown,
      setModeType: (modeType: ModeTypes) => shown.set({ modeType }),
    }),
    [formState, shown, removed],
  )
  return <FormBuilderContext value={state}>{children}</FormBuilderContext>
}
