import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import type { Route } from './routes.ts'

export const settings = ({ data }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/app_settings\.json$/,
    answer: ({ req, res, userId }) =>
      json(res, {
        app_settings: { graphql_server: `http://${req.headers.host}`, ...data.appSettings },
        theme_settings: data.themeSettings,
        language_map: data.languageMap,
        user_combined_code: 'en-US',
        user_settings: userId ? { id: userId } : undefined,
      }),
  },
]
