/*
 * Joins the two faces of a data set field: the list of names and the search box. Before the search
 * box shows, it settles whether the field can be required at all.
 */
import { FormFieldType } from '~/types/FormFieldType'
import type { FieldComponentProps } from '../FieldComponentProps'
import { useCanChoose } from '../useCanChoose'
import { withFaces } from '../withFaces'
import { DataSelectViewMode } from './DataSelectViewMode'
import { DatasetSelectAddEditMode } from './DatasetSelectAddEditMode'
import type { DataItem } from './dataSet'

function AddEditMode({ required, ...props }: FieldComponentProps<string, DataItem[]>) {
  // Skipped for optional fields, as the answer could only lift a requirement.
  const canChoose = useCanChoose({ ...props, type: FormFieldType.datasetSelect }, { skip: !required })
  // Only a definite false lifts the requirement; any other answer, undefined included, keeps it.
  return <DatasetSelectAddEditMode {...props} required={required && canChoose !== false} />
}

/** Items of a data set that the tenant keeps. */
export const DatasetSelect = withFaces<string, DataItem[]>(DataSelectViewMode, AddEditMode)
