/*
 * Draws the field types of a post three times, for writing, editing and reading. Each copy has a
 * post store of its own, made by hand with just the parts filled in here, and the fields find it
 * through the post context. What a field reports through `onChange` is printed as JSON below, and
 * is not written back to the store. A field's `savedValue` therefore stays as given here, whatever
 * is typed.
 */
import { createStore } from 'kits/react-tools/createStore'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { AltPostId } from '~/_components/Post/fieldTypes/AltPostId/AltPostId'
import { Checkbox } from '~/_components/Post/fieldTypes/Checkbox/Checkbox'
import { Contact } from '~/_components/Post/fieldTypes/Contact/Contact'
import { DatasetSelect } from '~/_components/Post/fieldTypes/DatasetSelect/DatasetSelect'
import { DateField } from '~/_components/Post/fieldTypes/DateField/DateField'
import { Dropdown } from '~/_components/Post/fieldTypes/Dropdown/Dropdown'
import { NotificationsSection } from '~/_components/Post/NotificationsSection/NotificationsSection'
import { NotificationsSectionContextProvider } from '~/_components/Post/NotificationsSection/NotificationsSectionContext'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { Section } from '../Section'

/**
 * `as const` keeps `type` the literal `users` instead of widening it to any string.
 */
const contact = { type: 'users', id: 2, name: 'Ben Okafor', button_label: 'Ask Ben' } as const

/**
 * `mode` and `roomId` enter the store on the first render alone. Changing them on a mounted copy
 * would leave the store as it was, while the notifications section would get the new room; use a
 * separate copy for another mode, as below.
 */
function Fields({ mode, roomId }: { mode: 'view' | 'edit' | 'add'; roomId: number }) {
  // The initializer runs once per mounted copy, so the store survives renders. Created in the
  // body, it would be replaced each time `written` changes, and the chosen notification option
  // would be lost.
  const [store] = useState(() => {
    // The double cast lets an incomplete object pass as the full state. The type checker won't
    // tell when a field starts to need a key that is absent here.
    const store = createStore({
      mode,
      saved: { id: 1, content: { title: 'Safety &amp; drills' }, folder: { id: 1 }, form: { type: 'event' } },
      state: { roomId, content: {} },
      postNotificationInfo: {},
      notificationOption: 'notifySubscribedToRoom',
      validationErrors: [],
      isAdmin: true,
      // Refers to `store` inside its own initializer, which works because the function runs only
      // after the constant has been assigned. It hands over the one changed key, so the other keys
      // last only as long as `set` merges.
      setNotificationOption: (notificationOption: string) => store.set({ notificationOption } as never),
    } as unknown as PostContextState)
    return store
  })
  const [written, setWritten] = useState('')
  // One label object serves all field types, with keys that differ by field, such as
  // `buttonLabelLabel` beside `input` and `post`.
  const field = (name: string) => ({
    name,
    label: {
      input: `Label of ${name}`,
      post: `Label of ${name}`,
      inputSearch: 'Person or room',
      buttonLabelLabel: 'Button text',
    },
    // The JSON form shows the type as well: the text Doing appears in quotes, a number without.
    // For `undefined` the result is `undefined`, and the output is then empty.
    onChange: (value: unknown) => setWritten(JSON.stringify(value)),
    padded: true,
  })
  // The choices are one string with a space after each comma. The plain dropdown further down is
  // saved as ` Doing` with that leading space, which is what splitting `Open, Doing` at the comma
  // alone yields.
  const dropdown = { values: 'Open, Doing, Done', options: { default_value: 'Open', allowInlineEditingBlocks: true } }
  return (
    <PostContext value={store}>
      <div style={{ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' }}>
        <AltPostId {...field('alt')} savedValue="safety-1,fire" />
        <Checkbox {...field('checkbox')} savedValue required />
        <Contact {...field('contact')} savedValue={contact} required />
        <DatasetSelect
          {...field('data')}
          options={{ data_set_id: 1 }}
          savedValue={[
            { name: 'Deck 4', value: 'd4' },
            { name: 'Deck 5', value: 'd5' },
          ]}
        />
        <DateField {...field('date')} savedValue={1709640000} options={{ preventPastDateSelect: true }} />
        <Dropdown {...field('dropdown')} {...dropdown} />
        <Dropdown {...field('plain')} values="Open, Doing" savedValue=" Doing" />
        <NotificationsSectionContextProvider>
          <NotificationsSection roomId={roomId} />
        </NotificationsSectionContextProvider>
        <T6 as="output">{written}</T6>
      </div>
    </PostContext>
  )
}

export const PostFieldsSection = () => (
  <>
    <Section title="Post, written">
      <Fields mode="add" roomId={1} />
    </Section>
    <Section title="Post, edited">
      <Fields mode="edit" roomId={1} />
    </Section>
    <Section title="Post, read">
      <Fields mode="view" roomId={1} />
    </Section>
  </>
)
