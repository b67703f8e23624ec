import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { isAdministrator } from '../resolvers/accountRights.ts'
import { setValue } from '../resolvers/forms/dataSets.ts'
import type { Route } from './routes.ts'

/** One for each line "value,name"; nothing when some lines are others. */
async function valuesFrom(file: File) {
  const lines = (await file.text()).split(/\r?\n/).filter((line) => line.trim())
  const values = lines.flatMap((line) => {
    const [value, name, ...more] = line.split(',').map((part) => part.trim())
    return value && name && !more.length ? { value, name } : []
  })
  return values.length && values.length === lines.length ? values : undefined
}

export const dataSets = ({ data }: TenantContext): Route[] => [
  {
    method: 'POST',
    path: /^\/datasets\/\d+$/,
    async answer({ res, url, body: { dataset_csv_file: file }, userId }) {
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      if (!isAdministrator(data, userId)) return json(res, { error: 'Only administrators change data sets' }, 403)
      const dataSet = data.dataSets.find(({ id }) => url.pathname === `/datasets/${id}`)
      if (!dataSet) return json(res, { error: 'There is no such data set' }, 404)
      const values = file?.name && (await valuesFrom(file))
      if (!values) return json(res, { error: 'Each line has to be "value,name"' }, 400)
      for (const value of values) setValue(data, dataSet, value)
      json(res, {})
    },
  },
]
