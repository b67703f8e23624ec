/*
 * Lists the available languages with their phrase counts and offers three forms: to create a
 * language, to change a phrase and to set one's own language. `ActionForm` passes the form's
 * fields to a handler, which reads them by input name and calls the matching mutation. The first
 * two handlers then fetch the list again, so it shows the new state.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useCreateNewLanguage } from '~/graphql/hooks/settings/mutations/useCreateNewLanguage'
import { useSetLanguage } from '~/graphql/hooks/settings/mutations/useSetLanguage'
import { useUpdateLanguageValue } from '~/graphql/hooks/settings/mutations/useUpdateLanguageValue'
import { useAvailableLanguages } from '~/graphql/hooks/settings/query/useAvailableLanguages'
import { useDefaultLanguage } from '~/graphql/hooks/settings/query/useDefaultLanguage'
import { ActionForm } from '../ActionForm'
import { Section } from '../Section'

/**
 * The name must match that of an input in the same form: `get` gives null for an unknown field,
 * which would become the text "null".
 */
const text = (fields: FormData, name: string) => String(fields.get(name))

export function LanguagesSection() {
  const { data: languages, refetch } = useAvailableLanguages()
  // Its keys are counted without a check, so the hook has to supply an object even before the
  // phrases have arrived.
  const { data: defaultPhrases } = useDefaultLanguage()
  const { createNewLanguage } = useCreateNewLanguage()
  const { updateLanguageValue } = useUpdateLanguageValue()
  const { setLanguage } = useSetLanguage()

  // Returns a promise that settles after the list is fresh, so the form can wait for the whole
  // action.
  const create = async (fields: FormData) => {
    const { error } = await createNewLanguage({
      name: text(fields, 'name'),
      code: text(fields, 'code'),
      region: text(fields, 'region'),
    })
    // This mutation hands its error back as a value. Throwing it turns it into a rejection for the
    // form and skips the refetch.
    if (error) throw error
    await refetch()
  }
  const changePhrase = async (fields: FormData) => {
    // Form fields are text, so "1" becomes 1 here; an emptied field would give 0, and letters NaN.
    const languageId = Number(text(fields, 'languageId'))
    await updateLanguageValue({ key: text(fields, 'key'), value: text(fields, 'value'), languageId })
    // Brings in the changed phrases; the counts in the list come from the same data.
    await refetch()
  }

  return (
    <Section title="Languages">
      <T6 as="p">{Object.keys(defaultPhrases).length} default phrases</T6>
      <ul style={{ margin: 0 }}>
        {languages.map(({ id, language, code, region, languageMap }) => (
          <T6 as="li" key={id} style={{ display: 'list-item' }}>
            {id}: {language} ({code}-{region}), {Object.keys(languageMap).length} phrases
          </T6>
        ))}
      </ul>
      <ActionForm action="Create language" onRun={create}>
        <Input label="Language name" name="name" />
        <Input label="Language code" name="code" />
        <Input label="Language region" name="region" />
      </ActionForm>
      <ActionForm action="Change phrase" onRun={changePhrase}>
        <Input label="Language id" name="languageId" inputMode="numeric" defaultValue="1" />
        <Input label="Phrase id" name="key" defaultValue="submit" />
        <Input label="Phrase" name="value" />
      </ActionForm>
      <ActionForm action="Set my language" onRun={(fields) => setLanguage(text(fields, 'myLanguage'))}>
        <Input label="My language" name="myLanguage" defaultValue="en-US" />
      </ActionForm>
    </Section>
  )
}
