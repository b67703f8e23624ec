/*
 * Reads and changes the tenant's languages, its rules for showing and hiding, and the AppSync
 * switch. The resolvers share the objects inside data.settings and change them in place. Some
 * fields hand out those very objects, so replacing one instead of changing it would leave them
 * with the old state.
 */
import { changeSettings } from '../changeSettings.ts'
import type { Caller, TenantContext } from '../context.ts'

type NewLanguage = { name: string; code: string; region: string }
type Phrase = { key: string; value: string; languageId: number }
type Rule = { name: string; value: unknown }

export const settings = (tenant: TenantContext) => {
  const { data } = tenant
  const { languages, showHide, editor } = data.settings
  const switchAppSync = (on: boolean) => () => {
    // The other keys of graphql_settings are spread in first, so that the new object carries them
    // along with the changed switch.
    changeSettings(tenant, { graphql_settings: { ...data.appSettings.graphql_settings, useAppSync: on } })
    return true
  }
  return {
    getDefaultAppIcon: `${data.origin}/cdn/icon.svg`,
    getDefaultAppLogo: `${data.origin}/cdn/logo.svg`,
    getAvailableLanguages: languages,
    getDefaultLanguage: () => data.languageMap,
    createNewLanguage({ input: { name, code, region } }: { input: NewLanguage }) {
      // Only code and region together have to be unique: "en" with "US" and "en" with "GB" can
      // both exist.
      if (languages.some((language) => language.code === code && language.region === region))
        throw new Error('This language exists already.')
      languages.push({ id: languages.length + 1, code, language: name, region, languageMap: {} })
      return true
    },
    updateLanguageValue({ input: { key, value, languageId } }: { input: Phrase }) {
      languages.find(({ id }) => id === languageId)!.languageMap[key] = value
      return true
    },
    setLanguage({ code }: { code: string }, { userId }: Caller) {
      // The language is stored on the calling member, so nobody else's changes.
      data.members.find(({ id }) => id === userId)!.languageCode = code
      return true
    },
    getShowHideSettings: showHide,
    setShowHideSetting({ input: { name, value } }: { input: Rule }) {
      showHide.settings[name] = value
      return showHide
    },
    getEditorSettings: editor,
    turnOnAppSync: switchAppSync(true),
    turnOffAppSync: switchAppSync(false),
  }
}
