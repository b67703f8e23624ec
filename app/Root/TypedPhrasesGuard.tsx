import { findTypedTexts } from '~/_views/LanguageAdmin/useTypedTexts'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'

const question = {
  id: 'phrases_not_saved',
  defaultText: 'Texts of the language administration aren’t saved, and would get lost. Do you want to leave?',
}

/** The language administration asks by itself. Once that is left, it may still send a text, or have one waiting there. */
const findLeft = () => {
  const typedTexts = findTypedTexts()
  return typedTexts.isShown() ? undefined : typedTexts
}

/** Asks on all other screens before such a text gets lost with the page or by a sign-out. */
export const TypedPhrasesGuard = () => (
  <UnsavedWorkGuard
    question={question}
    when={(next) => (!next || next.pathname === routes.logout) && !!findLeft()?.hasUnsaved(next)}
    pack={() => findLeft()?.pack()}
  />
)
