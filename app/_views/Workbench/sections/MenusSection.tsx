/*
 * Shows menus opened in several ways: from a row's button, from a drop-down anchored to its
 * button, and from buttons built by a small factory. The factory runs at module level, so its
 * elements and their component types stay the same between renders. Menus about a post are placed
 * within a post context, those about a comment within a comment context inside it. Choices made in
 * the row's menu flow back into state and are printed in the row.
 */
import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { faGear } from '@fortawesome/free-solid-svg-icons/faGear'
import { faThumbtack } from '@fortawesome/free-solid-svg-icons/faThumbtack'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { Button } from 'kits/buttons/buttonIndex'
import { createStore } from 'kits/react-tools/createStore'
import { T6 } from 'kits/settings-theme/themeIndex'
import { type ComponentType, useState } from 'react'
import {
  ButtonWithMenu,
  DropDownMenu,
  DropDownMenuItemType,
  type MenuButtonProps,
  MoreButton,
  type OpenMenuProps,
} from '~/_components/Buttons'
import { DefaultListMenu, LikesMenu, ViewsMenu } from '~/_components/Menus'
import { ActionMenuItemType } from '~/_components/Menus/ActionMenu'
import { CommentContext } from '~/_components/Post/CommentContext'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import {
  useCommentLikes,
  useCommentViewsAndUnreads,
  usePostLikes,
  usePostViewsAndUnreads,
} from '~/graphql/hooks/posts/postsHooksIndex'
import { ListItem } from '~/navigation/SplitPane'
import { Section } from '../Section'

/** A button under whose text the menu opens. */
function menuButton(text: string, Menu: ComponentType<OpenMenuProps>) {
  // Each call makes a new component type. Call the factory at module level: within a render, React
  // would see another type every time, unmount the old button and lose the state of its menu.
  const Opener = ({ active, onClick }: MenuButtonProps) => (
    <Button tertiary text={text} active={active} aria-expanded={active} onClick={onClick} />
  )
  // `Menu` is handed over as a component, not as an element, so the wrapper can supply the props
  // that the callers below spread into their menus.
  return <ButtonWithMenu ButtonElement={Opener} MenuElement={Menu} />
}

/**
 * Ids may be strings or numbers. The divider is an entry of the same list, set apart by its
 * `type`, and has a label of its own.
 */
const accounts = [
  { id: 'profile', label: 'Profile', icon: faUser, iconInCircle: true },
  { id: 'settings', label: 'Settings', icon: faGear },
  { id: 'accounts', type: DropDownMenuItemType.divider, label: 'Switch account' },
  { id: 2, label: 'Night shift', icon: faUser, iconInCircle: true, secondary: true },
]
/**
 * Ids count from 0 and names from 1: the first entry is id 0 with `Reader 1`, the last id 999 with
 * `Reader 1000`.
 */
const thousand = Array.from({ length: 1000 }, (_, index) => ({ id: index, value: `Reader ${index + 1}` }))

/**
 * `menu` is spread last, so what the opener supplies wins over a prop of the same name written
 * before it.
 */
const names = menuButton('1,000 names', (menu) => (
  <DefaultListMenu icon={faUser} headerText="Readers" items={thousand} {...menu} />
))
/**
 * The data hook travels as a prop and is the same function on each render, as the rules of hooks
 * need: a swap during the life of a menu could change the order of hooks within it. The elements
 * are made here, but any context is looked up where they are placed in the tree.
 */
const postMenus = [
  menuButton('Likes of a post', (menu) => <LikesMenu id={1} useLikesHook={usePostLikes} {...menu} />),
  menuButton('Views of a post', (menu) => <ViewsMenu id={1} useViewsUnreadsHook={usePostViewsAndUnreads} {...menu} />),
]
/**
 * The same two menus as for a post, with the hooks for comments in place of those for posts.
 */
const commentMenus = [
  menuButton('Likes of a comment', (menu) => <LikesMenu id={1} useLikesHook={useCommentLikes} {...menu} />),
  menuButton('Views of a comment', (menu) => (
    <ViewsMenu id={1} useViewsUnreadsHook={useCommentViewsAndUnreads} {...menu} />
  )),
]

/** Stays in the page while it is closed. */
function AccountMenu() {
  // One value answers two questions: where the menu is attached and whether it is open. A click
  // stores the clicked button, and null closes the menu again, so the two can't disagree.
  const [anchorEl, setAnchorEl] = useState<HTMLElement | null>(null)
  return (
    <>
      <Button tertiary text="Drop-down menu" onClick={({ currentTarget }) => setAnchorEl(currentTarget)} />
      <DropDownMenu
        items={accounts}
        anchorEl={anchorEl}
        open={!!anchorEl}
        keepMounted
        onClose={() => setAnchorEl(null)}
      />
    </>
  )
}

/**
 * Just the ids of the post and its room are filled in, and the cast hides the rest from the type
 * checker. A menu that starts to read another field of the post context needs it added here. Being
 * at module level, the store outlives renders of the section.
 */
const post = createStore({ saved: { id: 1, room: { id: 1 } } } as PostContextState)

export function MenusSection() {
  const [chosen, setChosen] = useState('nothing')
  const [isQuiet, setIsQuiet] = useState(false)
  // Built anew on each render, so that the toggle shows the present `isQuiet` and its handler
  // flips that value. `Quiet` changes this flag alone and leaves the printed choice as it was,
  // unlike the other actions.
  const actions = [
    { id: 'pin', label: 'Pin', icon: faThumbtack, onClick: () => setChosen('Pin') },
    { id: 'remind', label: 'Remind me', icon: faBell, active: true, onClick: () => setChosen('Remind me') },
    { id: 'room', type: ActionMenuItemType.divider, label: 'This room' },
    { id: 'quiet', label: 'Quiet', isToggle: true, active: isQuiet, onClick: () => setIsQuiet(!isQuiet) },
    { id: 'leave', label: 'Leave', onClick: () => setChosen('Leave') },
  ]
  // The row is positioned `relative` so that an absolutely placed child, such as the button at its
  // top right, is laid out against the row and not against some outer box.
  return (
    <Section title="Menus">
      <ListItem clickable border onClick={() => setChosen('the row')} style={{ position: 'relative', padding: '1rem' }}>
        <T6>Chosen: {chosen}</T6>
        <MoreButton items={actions} absolute right top margined />
      </ListItem>
      <AccountMenu />
      {names}
      <PostContext value={post}>
        {postMenus[0]}
        {postMenus[1]}
        <CommentContext value={{ saved: { id: 1 } }}>
          {commentMenus[0]}
          {commentMenus[1]}
        </CommentContext>
      </PostContext>
    </Section>
  )
}
