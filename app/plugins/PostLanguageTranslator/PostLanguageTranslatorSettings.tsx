import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Column, T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { TargetSettings } from '~/plugins/PostTargeting/TargetSettings'
import { LanguageCheckbox } from './LanguageCheckbox'
import { allLanguages, firstLanguages, type Language } from './languages'

const name = 'selectedLanguages'

function Editor() {
  const { options, setOption } = usePluginSettings()!
  const select = (language: Language, wasSelected: boolean) =>
    setOption({
      name,
      value: (before: Language[]) =>
        wasSelected ? before.filter(({ value }) => value !== language.value) : [...before, language],
    })
  return (
    <>
      <TargetSettings />
      <FieldGroup noBorder label={<Translate id="available_languages" />}>
        <Column>
          {allLanguages.map((language) =>
            language.value === 'en' ? (
              <T6 key={language.value} as="div" style={{ padding: '0.5rem' }}>
                {language.label} (<Translate id="default" />)
              </T6>
            ) : (
              <LanguageCheckbox key={language.value} language={language} state={options[name]} onSelect={select} />
            ),
          )}
        </Column>
      </FieldGroup>
    </>
  )
}

export const PostLanguageTranslatorSettings = withUpdatePluginSettingsWrapper(Editor, (options) => ({
  ...options,
  [name]: options[name] ?? firstLanguages,
}))
