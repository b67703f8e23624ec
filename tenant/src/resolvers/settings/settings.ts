import { changeSettings } from '../../changeSettings.ts'
import type { Caller, TenantContext } from '../../context.ts'
import { logChange } from '../../logChange.ts'
import { administratorsOnly, supportOnly } from '../accountRights.ts'

type NewLanguage = { name: string; code: string; region: string }
type Phrase = { key: string; value: string; languageId: number }
type Rule = { name: string; value: unknown }

export const settings = (tenant: TenantContext) => {
  const { data } = tenant
  const { languages, showHide, editor } = data.settings
  const forSuperAdministrators = administratorsOnly(data, 'super')
  const switchAppSync = (on: boolean) =>
    supportOnly(data)(() => {
      changeSettings(tenant, { graphql_settings: { ...data.appSettings.graphql_settings, useAppSync: on } })
      return true
    })
  return {
    getDefaultAppIcon: `${data.origin}/cdn/icon.svg`,
    getDefaultAppLogo: `${data.origin}/cdn/logo.svg`,
    getAvailableLanguages: forSuperAdministrators(() => languages),
    getDefaultLanguage: () => data.languageMap,
    createNewLanguage: forSuperAdministrators(({ input }: { input: NewLanguage }, { userId }) => {
      const { name, code, region } = input
      if (languages.some((language) => language.code === code && language.region === region))
        throw new Error('This language exists already.')
      languages.push({ id: languages.length + 1, code, language: name, region, languageMap: {} })
      logChange(tenant, { userId, action: 'create_language', object: 'settings', logData: input })
      return true
    }),
    updateLanguageValue: forSuperAdministrators(({ input }: { input: Phrase }, { userId }) => {
      const { key, value, languageId } = input
      languages.find(({ id }) => id === languageId)!.languageMap[key] = value
      logChange(tenant, { userId, action: 'update_phrase', object: 'settings', logData: input })
      return true
    }),
    setLanguage({ code }: { code: string }, { userId }: Caller) {
      data.members.find(({ id }) => id === userId)!.languageCode = code
      return true
    },
    getShowHideSettings: showHide,
    setShowHideSetting: forSuperAdministrators(({ input: { name, value } }: { input: Rule }) => {
      showHide.settings[name] = value
      return showHide
    }),
    getEditorSettings: editor,
    turnOnAppSync: switchAppSync(true),
    turnOffAppSync: switchAppSync(false),
  }
}
