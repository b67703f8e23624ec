/*
 * Lets administrators edit, copy and delete forms and save a field as a template. In an update,
 * fieldsFrom pairs the written fields with the held ones or makes new ones, and write merges each
 * pair into a new object. The stored form is touched last, so an update that fails a check leaves
 * it as it was. Fields that drop out move to removedFields, where nextFieldId still counts them.
 */
import { mapValues, omitBy, pick } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../../context.ts'
import { completeField, type Form, type FormField } from '../../data/forms.ts'
import { administratorsOnly } from '../accountRights.ts'
import { cleanHtml } from '../cleanHtml.ts'
import { searchTypeOf } from '../search/searchedValues.ts'
import { findForm, foldersOf } from './forms.ts'

type Texts = Record<string, string | null | undefined>
interface WrittenField extends Partial<Omit<FormField, 'id' | 'label'>> {
  formFieldId?: number
  label?: Texts | null
}
interface Written extends Partial<Pick<Form, 'name' | 'description' | 'type' | 'options'>> {
  formId: number
  fields?: WrittenField[]
}
type Named = { formId: number; name?: string }
type NewTemplate = { formFieldId: number; name?: string; description?: string }

/**
 * Null becomes an empty text, which is how a label is cleared. Places that weren't written don't
 * get here, and keep their text when write merges the labels.
 */
const cleanTexts = (texts: Texts) => mapValues(texts, (text) => cleanHtml(`${text ?? ''}`))
const isMissing = (value: unknown) => value === undefined || value === null
const places = ['input', 'inputSearch', 'search', 'post', 'buttonLabelLabel']

/** Forms as administrators build them. Numbers are never given twice: posts and clients may still know the old ones. */
export const formChanges = ({ data }: TenantContext) => {
  const forAdministrators = administratorsOnly(data)

  // Looks through all forms, deleted ones and removed fields included. With fields 3 and 7 in use
  // and 9 removed, the next number is 10.
  const nextFieldId = () =>
    Math.max(...data.forms.flatMap(({ fields, removedFields }) => [...fields, ...removedFields].map(({ id }) => id))) +
    1

  // Takes over just the listed properties, so the name and type of a held field can't be changed
  // this way. A property that is null or undefined leaves the held one in place.
  function write(held: FormField, { formFieldId, label, ...written }: WrittenField): FormField {
    const { options, ...others } = omitBy(
      pick(written, ['options', 'values', 'required', 'security', 'searchRules', 'validationRegex']),
      isMissing,
    ) as Partial<FormField>
    // Rules that weren't written keep the held reference, so the comparison of searchRules below
    // finds no difference and the search type stays.
    const next = { ...held, ...others, label: { ...held.label, ...cleanTexts(pick(label ?? {}, places)) } }
    if (options) {
      const { disclaimer } = options
      next.options = typeof disclaimer === 'string' ? { ...options, disclaimer: cleanHtml(disclaimer) } : options
    }
    // Some fields are searched in ways that no rule stands for.
    if (next.searchRules !== held.searchRules) next.searchType = searchTypeOf(next)
    return next
  }

  /** The fields that the form has from now on, in their order. */
  function fieldsFrom(form: Form, written: WrittenField[]) {
    // Asked for once and counted up from there, because new fields aren't in data before the
    // update is done. Asking again for a second new field would give the same number twice.
    let id = nextFieldId()
    const fields = written.map((field) => {
      if (isMissing(field.formFieldId)) {
        const { name, type } = field
        if (!name || !type) throw new GraphQLError('A new field needs a name and a type')
        return write(completeField({ id: id++, name, type }), field)
      }
      // Removed fields aren't searched, so a client with an outdated form gets an error instead of
      // bringing one back.
      const held = form.fields.find((each) => each.id === field.formFieldId)
      if (!held) throw new GraphQLError(`The form has no field ${field.formFieldId} any more`)
      return write(held, field)
    })
    const names = fields.map(({ name }) => name)
    // indexOf gives the first place of a name. In "title", "date", "title" the last one stands at
    // 2 but is first found at 0, so "title" is the twin.
    const twin = names.find((name, place) => names.indexOf(name) !== place)
    if (twin) throw new GraphQLError(`Two fields have the name "${twin}"`)
    return fields
  }

  const nameFrom = (name: string) => {
    if (!name.trim()) throw new GraphQLError('A form needs a name')
    return name
  }

  return {
    updateForm: forAdministrators(({ input }: { input: Written }) => {
      const { formId, name, description, type, options, fields } = input
      const form = findForm(data, formId)
      // Without fields in the input the held list is used again, and nothing counts as removed.
      const next = fields ? fieldsFrom(form, fields) : form.fields
      const removed = form.fields.filter(({ id }) => !next.some((field) => field.id === id))
      return Object.assign(form, {
        name: nameFrom(name ?? form.name),
        description: cleanHtml(description ?? form.description),
        type: type || form.type,
        options: options ?? form.options,
        fields: next,
        removedFields: [...form.removedFields, ...removed],
      })
    }),
    copyForm: forAdministrators(({ input: { formId, name } }: { input: Named }) => {
      // The deep copy keeps later changes to nested options or rules of one form out of the other.
      const form = structuredClone(findForm(data, formId))
      // The first of a run of numbers: if it is 20, three copied fields get 20, 21 and 22.
      const fieldId = nextFieldId()
      const copy = {
        ...form,
        id: Math.max(...data.forms.map(({ id }) => id)) + 1,
        name: nameFrom(name ?? form.name),
        fields: form.fields.map((field, place) => ({ ...field, id: fieldId + place })),
        removedFields: [],
      }
      data.forms.push(copy)
      return copy
    }),
    deleteForm: forAdministrators(({ input: { formId } }: { input: Named }) => {
      const form = findForm(data, formId)
      const { profile_form_id, private_message_form_id } = data.appSettings
      // The settings refer to these two forms by id, so they are refused even when no folder uses
      // them.
      if ([profile_form_id, private_message_form_id].includes(formId))
        throw new GraphQLError('The organisation needs this form')
      // foldersOf also gives deleted folders, which don't stand in the way.
      if (foldersOf(data, formId).some(({ deleted }) => !deleted)) throw new GraphQLError('Folders use this form')
      return Object.assign(form, { deleted: true })
    }),
    crateFormFieldTemplateFromField: forAdministrators(({ input }: { input: NewTemplate }) => {
      const { formFieldId, name, description } = input
      const fields = data.forms.filter(({ deleted }) => !deleted).flatMap((form) => form.fields)
      const field = fields.find(({ id }) => id === formFieldId)
      if (!field) throw new GraphQLError('There is no such field')
      if (!name?.trim()) throw new GraphQLError('A template needs a name')
      const id = data.formFieldTemplates.length + 1
      // Cloned, so that the template shares no nested objects with the field it came from.
      data.formFieldTemplates.push({ id, name, description: description ?? '', field: structuredClone(field) })
      return true
    }),
  }
}
