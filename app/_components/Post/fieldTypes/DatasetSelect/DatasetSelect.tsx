import { withFaces } from '../withFaces'
import { DataSelectViewMode } from './DataSelectViewMode'
import { DatasetSelectAddEditMode } from './DatasetSelectAddEditMode'
import type { DataItem } from './dataSet'

/** Items of a data set that the tenant keeps. */
export const DatasetSelect = withFaces<string, DataItem[]>(DataSelectViewMode, DatasetSelectAddEditMode)
