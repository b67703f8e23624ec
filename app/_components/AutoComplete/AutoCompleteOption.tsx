/*
 * Draws one option of the picker, either as a row of the list or as a tag in the field. A map from
 * the option's type picks the component, and a type without an entry shows its bare label. The
 * components share one row layout and differ in the picture and in the name they show. Rows that
 * are no search results, such as the placeholder, the retry and the offer to create, go through
 * the same map, so the kit handles them like other options.
 */
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faRotateRight } from '@fortawesome/free-solid-svg-icons/faRotateRight'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Icon, IconImageSvgPreview } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { type ComponentType, type HTMLAttributes, type Key, memo, type ReactNode } from 'react'
import { ProfileIcon } from '~/_components/User'
import { Translate } from '~/_translate/Translate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType } from '~/types/typesIndex'
import { MENU_PLACEHOLDER, SEARCH_AGAIN } from './autoCompleteCallbacks'
import './AutoCompleteOption.css'

interface OptionProps {
  option: SearchEntity
  /** A row of the list; otherwise a tag in the field. */
  listOption: boolean
}

interface RowProps {
  picture?: ReactNode
  children: ReactNode
  end?: ReactNode
}
const Row = ({ picture, children, end }: RowProps) => (
  <span className="auto-complete-option">
    {picture}
    <span className="auto-complete-option-text">{children}</span>
    {end && <span className="auto-complete-option-end">{end}</span>}
  </span>
)

const AutoCompleteUserOption = ({ option: { label, typeSpecificProps } }: OptionProps) => (
  <Row picture={<ProfileIcon user={typeSpecificProps} size={25} />}>{label}</Row>
)

/**
 * The entity's own name goes before the label, which steps in when the name is null or undefined;
 * an empty name is kept.
 */
const AutoCompleteGroupOption = ({ option: { label, typeSpecificProps } }: OptionProps) => (
  <Row picture={<Icon icon={faUsers} size={1.5} />}>{typeSpecificProps?.name ?? label}</Row>
)

/**
 * A ready svgIcon wins over iconName, which is wrapped into the same shape; with neither, null is
 * passed and the picture rests on iconUrl. Options without typeSpecificProps are allowed and give
 * no icon at all.
 */
const IconPicture = ({ option: { typeSpecificProps } }: Pick<OptionProps, 'option'>) => {
  const { svgIcon, iconName, iconUrl } = typeSpecificProps ?? {}
  return <IconImageSvgPreview svgIcon={svgIcon ?? (iconName ? { name: iconName } : null)} src={iconUrl} size={64} />
}
const AutoCompleteRoomOption = ({ option }: OptionProps) => (
  <Row picture={<IconPicture option={option} />}>{option.typeSpecificProps?.name ?? option.label}</Row>
)
const AutoCompleteBadgeOption = AutoCompleteRoomOption
/**
 * Unlike a room or a badge, a link shows its label even if its typeSpecificProps carry a name.
 */
const AutoCompleteLinkOption = ({ option }: OptionProps) => (
  <Row picture={<IconPicture option={option} />}>{option.label}</Row>
)

const AutoCompleteHashtagOption = ({ option }: OptionProps) => <Row># {option.label}</Row>

/**
 * The id tells the two cases apart: 'loader' means a search is running, and whatever other id
 * comes in reads as no options.
 */
const PlaceholderOption = ({ option: { id } }: OptionProps) => (
  <Row
    picture={id === 'loader' ? <Icon icon={faCircleNotch} size={1.5} spin /> : <Icon icon={faCircleInfo} size={1.5} />}
  >
    {id === 'loader' ? (
      <Translate id="loading_search_results" defaultText="Searching..." />
    ) : (
      <Translate id="no_options" defaultText="No Options" />
    )}
  </Row>
)

const SearchAgainOption = ({ option: { label } }: OptionProps) => (
  <Row picture={<Icon icon={faRotateRight} size={1.5} />}>
    <span className="auto-complete-option-sentence">{label}</span>
  </Row>
)

/**
 * The offer 'Add "blue"' makes sense in the list; once chosen, the same option becomes a tag that
 * reads just blue.
 */
const CreateOption = ({ option: { label }, listOption }: OptionProps) =>
  listOption ? (
    <Row end={<Icon icon={faPlus} size={1.5} />}>
      <Translate id="add_quoted_name" defaultText='Add "%{name}"' extraProps={{ name: label }} />
    </Row>
  ) : (
    <Row>{label}</Row>
  )

/**
 * Partial, because a type may have no entry here. A new entity type works without one and gets a
 * picture only once it is added.
 */
const optionComponentMap: Partial<Record<string, ComponentType<OptionProps>>> = {
  [EntityType.user]: AutoCompleteUserOption,
  [EntityType.group]: AutoCompleteGroupOption,
  [EntityType.room]: AutoCompleteRoomOption,
  [EntityType.hashtag]: AutoCompleteHashtagOption,
  [EntityType.badge]: AutoCompleteBadgeOption,
  [EntityType.link]: AutoCompleteLinkOption,
  [MENU_PLACEHOLDER]: PlaceholderOption,
  [SEARCH_AGAIN]: SearchAgainOption,
  [EntityType.unknown]: CreateOption,
}

/** Each key typed draws the list anew; its rows stay as they are. */
export const AutoCompleteOption = memo(function AutoCompleteOption(props: Partial<OptionProps>) {
  // The memo compares the option by identity, so a row is spared a new drawing only while the same
  // object comes back.
  const { option, listOption = false } = props
  if (!option) return <Row>[Missing option.label]</Row>
  const Option = ownValue(optionComponentMap, option.type)
  return Option ? <Option option={option} listOption={listOption} /> : <Row>{option.label}</Row>
})

/** The UI kit's renderer of one row. */
export const renderOption = ({ key, ...row }: HTMLAttributes<HTMLLIElement> & { key: Key }, option: SearchEntity) => (
  <li key={key} {...row}>
    <AutoCompleteOption option={option} listOption />
  </li>
)
