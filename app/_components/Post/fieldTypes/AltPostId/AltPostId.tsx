/*
 * Edits the ids of a post in a search box that also accepts new ones, and keeps them as text.
 * altPostIdForm converts between that text and the entities of the box. Each choice passes through
 * readAltPostIds before it is stored, which splits at commas, trims, and drops empty and repeated
 * ids.
 */
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { InformationLabel } from '~/_components/FormElements/InformationLabel'
import { getSearchAltPostIdEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType, SearchEntityType } from '~/types/typesIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { type SavedEntities, useChosenEntities } from '../useChosenEntities'
import { withFaces } from '../withFaces'
import { writeEntities } from '../writtenEntities'
import { readAltPostIds } from './readAltPostIds'

const INFORMATION_MODAL_PROPS = {
  title: 'Assigning a unique ID',
  paragraphs: [
    'Add an ID to a post to add it to the list of available prerequisites for other training/events.',
    "The same ID can be assigned to multiple training/events. In the case of multiple events with the same ID it is evaluated as an 'OR' when determining if a person has completed the training/events.",
    "If you want to make multiple posts required (AND) you can assign different ID's to the requirements and then have those multiple IDs as prerequisites for the gated content",
  ],
}

const toEntity = (altPostId: string) => getSearchAltPostIdEntity({ altPostId })

/**
 * Both directions have to agree, since what toText gives is later read back by fromSaved. An
 * entity that is neither an id nor of unknown type becomes an empty text, which readAltPostIds
 * drops.
 */
const altPostIdForm: SavedEntities<string> = {
  toText({ type, label, typeSpecificProps }) {
    if (type === EntityType.altPostId) return typeSpecificProps.altPostId
    return (type === EntityType.unknown && label) || ''
  },
  fromText: toEntity,
  // A saved "safety, 2027,safety" becomes two entities, safety and 2027.
  fromSaved: (saved) => readAltPostIds(saved).map(toEntity),
}

function AltPostIdAddEditMode({ label, options, required, padded, ...props }: FieldComponentProps<string>) {
  const [ids, choose] = useChosenEntities(props, altPostIdForm)
  // Number() accepts 1 as well as "1". A missing limit gives NaN, so several ids are allowed.
  const isSingle = Number(options?.limit) === 1
  /** Who types "safety, 2027" means two. */
  const chooseEach = (chosen: SearchEntity[]) => {
    // The choice is written out as text and read again, which splits a typed "safety, 2027" into
    // two entities. Where a single id is allowed, the slice below keeps safety and drops 2027.
    const each = readAltPostIds(writeEntities(chosen, altPostIdForm)).map(toEntity)
    choose(isSingle ? each.slice(0, 1) : each)
  }
  return (
    <div>
      <AsyncSearchAutoComplete
        label={label?.input}
        required={!!required}
        padded
        type={SearchEntityType.altPostId}
        multiple={!isSingle}
        allowCreateOption
        value={ids}
        onStateChange={chooseEach}
      />
      <InformationLabel text="Learn about unique IDs" padded={padded} modalProps={INFORMATION_MODAL_PROPS} />
    </div>
  )
}

/** Ids by which other trainings and events can require this post. Readers don't see them. */
export const AltPostId = withFaces<string>(() => null, AltPostIdAddEditMode)
