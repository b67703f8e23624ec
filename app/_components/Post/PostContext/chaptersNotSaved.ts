import { PhraseError } from '~/_translate/PhraseError'

/** All else of the post may be. Why, the form of the chapters says. */
export const chaptersNotSaved = new PhraseError('chapters_not_saved', 'The chapters of a film aren’t saved yet.')
