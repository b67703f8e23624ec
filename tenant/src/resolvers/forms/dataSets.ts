/*
 * Answers for data sets, which are named lists of values, and lets administrators change them. The
 * resolvers that change something are wrapped in the administrator check and work in place on
 * data.dataSets. Answers that give a set add the number of its values. addDataSetValue does its
 * checks first and leaves the writing to setValue, which by itself would accept any value.
 */
import { omitBy, pick } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../../context.ts'
import type { Data } from '../../data/data.ts'
import type { DataSet, DataSetValue } from '../../data/dataSets.ts'
import { administratorsOnly } from '../accountRights.ts'

type OfDataSet<Fields> = { input: { dataSetId: number } & Fields }
type Written = { value: string; name?: string; options?: unknown }

function findDataSet({ dataSets }: Data, dataSetId: number) {
  const dataSet = dataSets.find(({ id }) => id === dataSetId)
  if (!dataSet) throw new GraphQLError('There is no such data set')
  return dataSet
}

/**
 * Held values are compared as text, so one held as the number 5 is found by "5".
 */
const withValue = (values: DataSetValue[], wanted: string) => values.find(({ value }) => `${value}` === wanted)

/** Names a value of the data set, which gets it if it isn't there yet. */
export function setValue(data: Data, { values }: DataSet, { value, name, options }: Written) {
  // For a value already there just the name changes: its id and options stay, and an empty name
  // leaves the old one.
  const held = withValue(values, value)
  if (held) held.name = name || held.name
  else values.push({ id: ++data.lastDataSetValueId, value, name: name || `${value}`, options })
}

export const dataSets = ({ data }: TenantContext) => {
  const forAdministrators = administratorsOnly(data)
  const answerWith = (dataSet: DataSet) => ({ ...dataSet, totalDataCount: dataSet.values.length })
  const checkName = (name: string) => {
    if (!name.trim()) throw new GraphQLError('A data set needs a name')
  }

  return {
    getDataSet: ({ dataSetId }: { dataSetId: number }) => answerWith(findDataSet(data, dataSetId)),
    // A value is looked up by its id alone, across all sets. This works because setValue numbers
    // values with one counter for the whole tenant.
    getDataSetData: ({ dataSetDataId }: { dataSetDataId: number }) =>
      data.dataSets.flatMap(({ values }) => values).find(({ id }) => id === dataSetDataId),

    createDataSet: forAdministrators(({ name }: { name: string }) => {
      checkName(name)
      const created = { id: Math.max(...data.dataSets.map(({ id }) => id)) + 1, name, description: '', values: [] }
      data.dataSets.push(created)
      return answerWith(created)
    }),
    updateDataSet: forAdministrators(({ input }: OfDataSet<Partial<Pick<DataSet, 'name' | 'description'>>>) => {
      const dataSet = findDataSet(data, input.dataSetId)
      // Null and undefined mean "leave as it is". An empty text is kept, so it can clear the
      // description, whereas an empty name is turned down by checkName.
      const written = omitBy(pick(input, ['name', 'description']), (text) => text === undefined || text === null)
      checkName(written.name ?? dataSet.name)
      return answerWith(Object.assign(dataSet, written))
    }),
    addDataSetValue: forAdministrators(({ input: { dataSetId, ...written } }: OfDataSet<Written>) => {
      const dataSet = findDataSet(data, dataSetId)
      if (!written.value?.trim()) throw new GraphQLError('The value is missing')
      // Posts join what was chosen by commas.
      if (written.value.includes(',')) throw new GraphQLError('A value can’t contain a comma')
      // Without this check setValue would rename the value that is there instead of reporting the
      // duplicate.
      if (withValue(dataSet.values, written.value)) throw new GraphQLError('This value is there already')
      setValue(data, dataSet, written)
      return true
    }),
    removeDataSetValue: forAdministrators(({ input: { dataSetId, value } }: OfDataSet<{ value: string }>) => {
      const dataSet = findDataSet(data, dataSetId)
      // If nothing matches, removed is undefined, the filter keeps all values and the answer is
      // false.
      const removed = withValue(dataSet.values, value)
      dataSet.values = dataSet.values.filter((each) => each !== removed)
      return removed !== undefined
    }),
  }
}
