import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useReducer } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { BuilderField } from '~/_views/FormBuilder/FormBuilderContext'
import { type DataSet, useCreateDataSet } from '~/graphql/hooks/forms/formsHooksIndex'
import { getSearchDataSetNameEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType, SearchEntityType } from '~/types/typesIndex'
import { useSetOption } from '../useSetOption'

/** Until the question before it has faded, in ms. */
const MODAL_PAUSE = 100

const Row = styled('div')({
  display: 'flex',
  alignItems: 'flex-end',
  gap: '0.5rem',
  '& > div': { flex: 1, minWidth: 0 },
})

interface DataSetDropdownSettingProps {
  fieldId: BuilderField['id']
  /** The chosen one. */
  dataSet?: DataSet
  /** It is on its way: the picker keeps what it shows. */
  isLoading?: boolean
}

/** The chosen set is of the same type. */
const isNewName = ({ type, id }: SearchEntity) => type === EntityType.unknown && !id.startsWith('dataSetName-')

/** Chooses a data set, makes a new one, or opens the chosen one. */
export function DataSetDropdownSetting({ fieldId, dataSet, isLoading = false }: DataSetDropdownSettingProps) {
  const set = useSetOption(fieldId)
  const label = useTranslate({ id: 'select_data_set' })
  const { createDataSet } = useCreateDataSet()
  const { openModal } = useModal()
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  const openDataSet = (dataSetId: number) => openModal(ModalTypes.dataSetSettings, { noPadding: true }, { dataSetId })

  const create = async (name: string) => {
    const { id } = await createDataSet({ name })
    setTimeout(() => openDataSet(id), MODAL_PAUSE)
  }
  const choose = (chosen: SearchEntity[]) => {
    const last = chosen.at(-1) // a new name comes behind the chosen set
    const isNew = !!last && isNewName(last)
    set('data_set_id', !last || isNew ? null : last.typeSpecificProps.id)
    if (!isNew) return
    drawAgain() // the picker gives up the name: there is no such set yet
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="create_data_set_question" defaultText="Create new data set ?" /> },
      {
        message: (
          <Translate
            id="create_data_set_confirmation"
            defaultText="You are about to crate new data set. Please confirm"
          />
        ),
        confirmAction: () => create(last.label ?? ''),
      },
    )
  }

  return (
    <Row>
      <AsyncSearchAutoComplete
        type={SearchEntityType.dataSetName}
        label={label}
        allowCreateOption
        autoSelect={false} // a new set is made on purpose
        value={isLoading ? undefined : dataSet ? [getSearchDataSetNameEntity(dataSet)] : []}
        onStateChange={choose}
      />
      {dataSet && (
        <Button
          tertiary
          withBorder
          width="fit-content"
          leftIcon={faPen}
          text={<Translate id="edit" />}
          onClick={() => openDataSet(dataSet.id)}
        />
      )}
    </Row>
  )
}
