import { difference } from 'es-toolkit'
import type { Store } from 'kits/react-tools/createStore'
import { dataSetOf } from '~/_components/Post/fieldTypes/canChoose'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { getFieldElementId } from '~/_components/Post/shouldShow'
import { errorsOf } from '~/graphql/client/errorsOf'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { type DataSetCounts, findMissing, type MissingTexts } from './findMissing'
import { isOffered } from './getOfferedContent'
import { findLostFields, keepWrittenFields } from './keepWrittenFields'
import type { PostContextState } from './PostContextState'
import type { ValidationError } from './types'

export interface FormServices {
  /** As it is now on the server. */
  readForm: (formId: number) => Promise<FormDetails | null>
  /** How many values a data set has; nothing where the server doesn't tell. */
  countDataSet: (dataSetId: number) => Promise<number | null | undefined>
  /** Whether a rule of the tenant hides an element from the member. */
  isHidden: (elementId: string) => boolean
  /** `isLeftOut` stands at a field that has left the form. */
  missingTexts: MissingTexts & { isLeftOut: string }
  /** Has the fields report what they still hold back. */
  collect: () => unknown
}

/** Knows by which form the post is written, and tells what is missing in it. */
export function createFormCheck(
  { get, set }: Pick<Store<PostContextState>, 'get' | 'set'>,
  services: () => FormServices,
) {
  /** As the server has it. */
  let storedForm: FormDetails | undefined
  /** Removed fields of which the member has been told when publishing. */
  let toldOf: readonly string[] = []

  /** Nobody loses words because an administrator has changed the form meanwhile. */
  function takeForm(form: FormDetails | null) {
    if (!form || form.id !== get().formId) return // the post may have got another one meanwhile
    storedForm = form
    const lost = findLostFields(get(), form)
    if (lost.length) services().collect()
    set(keepWrittenFields(get(), form, lost))
  }

  /** Those that the member can fill in: nothing else can be asked for. */
  const getShownFields = (form: FormDetails | null | undefined) => {
    const { state, saved, mode, isPrivate } = get()
    const roomId = isPrivate ? undefined : (state.roomId ?? saved?.room?.id)
    return (form?.fields ?? []).filter(
      (field) => isOffered(get(), field) && !services().isHidden(getFieldElementId(field.id, roomId, mode)),
    )
  }

  return {
    takeForm,
    /** The form as it is now, and how full the data sets are from which the member has to choose. */
    async read(formId: number) {
      const counts = new Map<number, number | null | undefined>()
      const count = async (field: FormField) => {
        const dataSetId = field.required ? dataSetOf(field) : undefined
        if (!dataSetId || counts.has(dataSetId)) return
        counts.set(dataSetId, undefined)
        counts.set(dataSetId, await services().countDataSet(dataSetId))
      }
      const countAll = (form?: FormDetails | null) => Promise.all(getShownFields(form).map(count))
      // the form as it is known mostly names them all: nobody waits for one answer after the other
      const [form] = await Promise.all([services().readForm(formId), countAll(get().form)])
      await countAll(form)
      return { form, counts }
    },
    /** What the state has once the changes are dropped: the form as it is stored. */
    forgetChanges() {
      toldOf = []
      return get().removedFields.length ? { form: storedForm, removedFields: [] } : {}
    },
    /** Whether the post can go out by its form as it is now; else `validationErrors` say what it still needs. */
    check(form: FormDetails | null, counts?: DataSetCounts) {
      takeForm(form)
      const texts = services().missingTexts
      const { removedFields } = get()
      const leftOut = difference(removedFields, toldOf).map((inputName) => ({ inputName, message: texts.isLeftOut }))
      toldOf = removedFields
      const validationErrors = [...findMissing(get(), getShownFields(form), texts, counts), ...leftOut]
      set({ validationErrors })
      return !validationErrors.length
    },
    /** What the server itself has said of fields. False: the member sees none of these. */
    takeRemarks(failure: unknown) {
      const { errors = [] } = errorsOf(failure)[0]?.extensions ?? {}
      const validationErrors = (errors as (ValidationError & { type?: string })[]).filter(
        ({ type }) => type === 'InvalidFormValue',
      )
      set({ validationErrors })
      const shownNames = ['title', ...getShownFields(get().form).map(({ name }) => name)]
      return validationErrors.some(({ inputName }) => shownNames.includes(inputName))
    },
  }
}
