import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import type { Route } from './routes.ts'

/** The phones that get push messages, by the id that each brings. */
export const devices = ({ data }: TenantContext): Route[] => [
  {
    method: 'POST',
    path: /^\/user_devices\.json$/,
    answer({ res, body, userId }) {
      if (userId) data.devices.set(String(body.uuid), { ...body, userId })
      json(res, {}, userId ? 200 : 401)
    },
  },
  {
    method: 'DELETE',
    path: /^\/unregister\/1\/user_devices\/1$/,
    answer({ res, body }) {
      data.devices.delete(String(body.uuid))
      json(res, {})
    },
  },
]
