import { withFaces } from '../withFaces'
import { MentionAddEditMode } from './MentionAddEditMode'
import { MentionViewMode } from './MentionViewMode'
import type { SavedMention } from './mentionForm'

/** Members and groups named in a field, such as those who have to do something. */
export const Mention = withFaces<string, SavedMention[]>(MentionViewMode, MentionAddEditMode)
