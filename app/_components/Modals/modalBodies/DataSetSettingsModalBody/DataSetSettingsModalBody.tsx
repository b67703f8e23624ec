import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { PaddedBodyColumn } from '~/_components/Modals/BodyColumn'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDataSet } from '~/graphql/hooks/forms/formsHooksIndex'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { AddValueSection } from './AddValueSection'
import { DataSetDataRow } from './DataSetDataRow'
import { DataSetInfo } from './DataSetInfo'

const Column = styled(PaddedBodyColumn)({ width: '32rem' })

interface DataSetSettingsModalBodyProps extends ModalBodyProps {
  dataSetId: number
}

/** What members choose from in the fields of forms. Each change is stored at once. */
export function DataSetSettingsModalBody({ dataSetId, titleId }: DataSetSettingsModalBodyProps) {
  const { data, loading, error, refetch } = useDataSet({ dataSetId, fetchPolicy: 'cache-and-network' })
  const failedRead = useTryAgain(error ?? (data || loading ? undefined : isGone), refetch)
  const [picked, setPicked] = useState<SearchEntity[]>([])
  const searchLabel = useTranslate({
    id: 'search_data_set_values',
    defaultText: 'Search for values you want to edit or remove',
  })
  return (
    <Column>
      <T4 as="h2" id={titleId}>
        <Translate id="select_data_set" />
      </T4>
      <ErrorMessageBox>
        <Translate
          id="data_set_change_warning"
          defaultText="Changing this data set will affect all the forms associated with this data set."
        />
      </ErrorMessageBox>
      {data ? <DataSetInfo dataSet={data} /> : failedRead.failure ? <FailedRead {...failedRead} /> : <FormLoader />}
      <AsyncSearchAutoComplete
        type={SearchEntityType.dataSet}
        typeSpecificFilters={{ data_set_id_i: dataSetId }}
        label={searchLabel}
        multiple
        hideSelected // they stand below
        value={picked}
        onStateChange={setPicked}
      />
      {picked.map((found) => (
        <DataSetDataRow
          key={found.id}
          dataSetData={found}
          dataSetId={dataSetId}
          onCancel={() => setPicked((before) => before.filter(({ id }) => id !== found.id))}
        />
      ))}
      <AddValueSection dataSetId={dataSetId} />
    </Column>
  )
}
