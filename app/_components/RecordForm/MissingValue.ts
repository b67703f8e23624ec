import { PhraseError } from '~/_translate/PhraseError'

/** Why a form can't be saved as it stands. It no longer shows once somebody writes on. */
export class MissingValue extends PhraseError {}
