import { withFaces } from '../withFaces'
import { PrerequisitesAddEditMode } from './PrerequisitesAddEditMode'
import { PrerequisitesViewMode } from './PrerequisitesViewMode'
import type { SavedPrerequisite } from './prerequisiteForm'

/** The posts that have to be completed before this one. */
export const Prerequisites = withFaces<string, SavedPrerequisite[]>(PrerequisitesViewMode, PrerequisitesAddEditMode)
