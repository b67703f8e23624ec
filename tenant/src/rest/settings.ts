/*
 * Hands out the settings that a client starts with, and takes the administrators' theme. Reading
 * needs no session; a signed-in member adds an id and a language to the answer. Changing the theme
 * parses it, stores any pictures, applies the settings and then logs the change.
 */
import { pickBy } from 'es-toolkit/object'
import { changeSettings } from '../changeSettings.ts'
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { logChange } from '../logChange.ts'
import { isAdministrator } from '../resolvers/accountRights.ts'
import { storeUpload } from './files.ts'
import type { Route } from './routes.ts'

export const settings = (tenant: TenantContext): Route[] => [
  {
    method: 'GET',
    // The folder is for tests that have the tenant redirect there.
    path: /^(\/moved)?\/app_settings\.json$/,
    answer({ res, userId }) {
      const { appSettings, themeSettings, languageMap, members, settings } = tenant.data
      const member = members.find(({ id }) => id === userId)
      // Members keep code and region in one, so `de` and `AT` are compared as `de-AT`. Without a
      // member nothing matches and the default phrases stand alone.
      const language = settings.languages.find(({ code, region }) => `${code}-${region}` === member?.languageCode)
      json(res, {
        app_settings: appSettings,
        theme_settings: themeSettings,
        available_languages: settings.languages.map(({ code, language, region }) => ({ code, language, region })),
        // an emptied phrase says what it says by default
        language_map: { ...languageMap, ...pickBy(language?.languageMap ?? {}, Boolean) },
        user_combined_code: member?.languageCode ?? 'default',
        user_settings: member && { id: member.id },
      })
    },
  },
  {
    // The administrators' theme: its colours come without "#" and are handed out with it.
    method: 'POST',
    path: /^\/spinup\.json$/,
    async answer({ res, body, userId }) {
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      if (!isAdministrator(tenant.data, userId))
        return json(res, { error: 'Only administrators of the whole organisation can do this' }, 403)
      const { theme_color, secondary_theme_color, theme_settings, app_icon, app_logo, app_name } = body
      // A missing or empty theme is kept as it came, since `JSON.parse` would throw on it. Broken
      // JSON throws here, before any other setting is changed.
      tenant.data.themeSettings = theme_settings && JSON.parse(theme_settings)
      // Name and pictures enter the change only if they were sent. A second colour of `1a2b3c`
      // becomes `#1a2b3c`, while an empty one stays empty instead of becoming a lone "#".
      changeSettings(tenant, {
        theme_color_a: `#${theme_color}`,
        theme_color_b: secondary_theme_color ? `#${secondary_theme_color}` : '',
        ...(app_name && { app_name }),
        ...(app_icon && { app_icon_url: await storeUpload(tenant.data, app_icon) }),
        ...(app_logo && { app_logo: await storeUpload(tenant.data, app_logo) }),
      })
      // The log gets the colours as sent, without "#", but the theme in its parsed form. It is
      // written last, so an upload that fails leaves no entry.
      const logData = { app_name, theme_color, secondary_theme_color, theme_settings: tenant.data.themeSettings }
      logChange(tenant, { userId, action: 'update_theme', object: 'settings', logData })
      json(res, {})
    },
  },
]
