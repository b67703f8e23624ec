import { useApolloClient } from '@apollo/client/react'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { Column, T6 } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { SaveButton, SaveFailure } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { GET_DATA_SET } from '~/graphql/gql/src/forms/query/getDataSet'
import { type DataSet, useUpdateDataSet } from '~/graphql/hooks/forms/formsHooksIndex'
import { readAnew } from '~/graphql/polyfill/readAnew'

const empty = { name: '', description: '' }
const toValues = ({ name, description }: Pick<DataSet, 'name' | 'description'>) => ({
  name: name ?? '',
  description: description ?? '',
})

/** How the data set is called, and how many values it holds. */
export function DataSetInfo({ dataSet }: { dataSet: DataSet }) {
  const dataSetId = dataSet.id
  const client = useApolloClient()
  const { updateDataSet } = useUpdateDataSet({ dataSetId })
  const form = useRecordForm({
    name: `data set ${dataSetId}`,
    empty,
    held: useMemo(() => toValues(dataSet), [dataSet]),
    async read() {
      const { data } = await readAnew(client, { query: GET_DATA_SET, variables: { dataSetId } })
      return data?.getDataSet && toValues(data.getDataSet)
    },
    save: async (values) => toValues(await updateDataSet(values)),
  })
  const { values, isSaving } = useStore(form, (state) => state)
  const isChanged = useStore(form, form.isChanged)
  const totalCount = useTranslate({
    id: 'total_data_count',
    defaultText: 'Total data count: %{count}',
    extraProps: { count: dataSet.totalDataCount },
  })
  return (
    <Column gap={1}>
      <RecordFields form={form} outlivesSave>
        <Input
          label={<Translate id="name" defaultText="Name" />}
          value={values.name}
          onChange={({ target }) => form.change(() => ({ name: target.value }))}
        />
        <Input
          label={<Translate id="data_set_description" defaultText="Description" />}
          value={values.description}
          onChange={({ target }) => form.change(() => ({ description: target.value }))}
        />
      </RecordFields>
      <T6>{totalCount}</T6>
      <SaveFailure form={form} />
      {(isChanged || isSaving) && (
        <SaveButton
          form={form}
          leftIcon={faFloppyDisk}
          rightIcon={null}
          text={<Translate id="save_data_set_info" defaultText="Save data set info" />}
        />
      )}
    </Column>
  )
}
