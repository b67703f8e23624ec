import { withProvider } from 'kits/react-tools/withProvider'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import Polyglot from 'node-polyglot'
import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo } from 'react'

/** `_` is the text for an id without a phrase, `smart_count` picks the plural form, the rest fills placeholders. */
export type TranslateOptions = { _?: string; smart_count?: number } & Record<string, unknown>
export type TranslateFunction = (id: string, options?: TranslateOptions) => string

interface Translation {
  translate: TranslateFunction
}

const TranslationContext = createContext<Translation>({
  translate() {
    console.warn('You need to have this this component enclosed in TranslationContextProvider.')
    return ''
  },
})

export const useTranslation = () => useContext(TranslationContext)

function createTranslate(phrases?: Record<string, string>, locale?: string): TranslateFunction {
  try {
    const polyglot = new Polyglot({ phrases, locale })
    return (id, options) => polyglot.t(id, options)
  } catch (error) {
    console.error(error)
    return (id, options) => options?._ ?? id
  }
}

/** Translates into the member's language with the phrases that came with the settings. */
export function TranslationContextProvider({ children }: { children?: ReactNode }) {
  const { settings } = useSettings()
  const translation = useMemo(
    () => ({ translate: createTranslate(settings.languageMap, settings.userLanguageCode) }),
    [settings],
  )

  // before the first effects of what stands below, which may be older embedded code
  useLayoutEffect(() => {
    legacyGlobal().___ = {
      t(...values) {
        console.warn(...values, 'Using legacy global "window.VEXLO.___.t" function')
        return translation.translate(...(values as Parameters<TranslateFunction>))
      },
    }
  }, [translation])

  // a member who has chosen none has the language "default"
  const language = /^[a-z]{2,3}-/i.test(settings.userLanguageCode ?? '') ? settings.userLanguageCode! : 'en'
  useLayoutEffect(() => {
    document.documentElement.lang = language // a screen reader pronounces by it
  }, [language])

  return <TranslationContext value={translation}>{children}</TranslationContext>
}

export const withTranslateContextProvider = withProvider(TranslationContextProvider)
