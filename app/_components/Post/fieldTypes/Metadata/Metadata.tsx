import { withFaces } from '../withFaces'
import { MetadataAddEditMode } from './MetadataAddEditMode'
import type { MetadataPair } from './MetadataPair'
import { MetadataViewMode } from './MetadataViewMode'

/** Names and values of the member's own. */
export const Metadata = withFaces<MetadataPair[]>(MetadataViewMode, MetadataAddEditMode)
