import { withFaces } from '../withFaces'
import { ContactAddEditMode } from './ContactAddEditMode'
import type { ContactRecord } from './ContactRecord'
import { ContactViewMode } from './ContactViewMode'

/** A member or room whom readers can write to about the post. */
export const Contact = withFaces<ContactRecord | null>(ContactViewMode, ContactAddEditMode)
