import { useCallback, useState } from 'react'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslation } from '~/_translate/TranslationContext'
import { failurePhrase } from '~/graphql/client/failurePhrase'
import { type ThemeInput, themeSettingsForm } from './themeSettingsForm'

/**
 * `saveThemeSettings` resolves with "success", with a message about a colour that is none or the server's reason to refuse,
 * or with nothing when the request has failed otherwise.
 */
export const useSaveThemeSettings = () => {
  const { translate } = useTranslation()
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState(false)
  const saveThemeSettings = useCallback(
    async (theme: ThemeInput): Promise<string | undefined> => {
      try {
        const checked = themeSettingsForm(theme)
        if ('invalidColor' in checked) return translate('invalid_hexadecimal_error', { color: checked.invalidColor })
        setLoading(true)
        clearCacheStorage()
        await getRestClient().post('/spinup.json', checked.form)
        setLoading(false)
        return 'success'
      } catch (failure) {
        console.warn(failure)
        setLoading(false)
        setError(true)
        const reason = failurePhrase(failure)
        if (typeof reason === 'string') return reason
      }
    },
    [translate],
  )
  return { saveThemeSettings, error, loading }
}
