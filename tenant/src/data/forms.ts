/**
 * Keeps the tenant's forms as a record of short definitions and expands them into full ones. The
 * constants made by `field` and `answer` give only what differs from the defaults; `createForms`
 * walks through the record, adds ids and search rules, and has `completeField` fill in the rest.
 * No id is written down: `formOf` and `formKeyOf` derive it from the place of a key in the record,
 * so inserting, moving or removing an entry renumbers the forms after it, and their fields too.
 * `statuses` stands apart and goes by types, which several forms can share.
 */
export interface FormField {
  /**
   * `createForms` counts from 100 times the form's id, so the fields of form 16 begin at 1600.
   * With more than 100 fields a form would run into the ids of the next one.
   */
  id: number
  status: string
  /**
   * A post keeps the value under this name in the `form` of its content, so a renamed field no
   * longer finds the values kept before.
   */
  name: string
  type: string
  /**
   * Texts by the place where they show. `field` fills `input`, `post` and `search`; a type can
   * bring more, as the contact does with `inputSearch`. An empty text is a valid one.
   */
  label: Record<string, string>
  options: Record<string, unknown>
  editable: boolean
  required: boolean
  /** Nobody has chosen any for most fields: they are for everybody. */
  security?: 'all' | 'owners_only' | 'owners_only_view' | 'owners_only_create_edit'
  /**
   * Choices are either a list or one text with commas between them, so a choice in such a text
   * can't contain a comma itself. Some are stored with escapes and have to be compared with care.
   */
  values?: string | string[] | number
  validationRegex?: string
  searchType: string
  /**
   * Follows from `searchType` through `ruleOf` unless the field brings its own. It is undefined
   * for the types that have no rule, which is not the same as `none`.
   */
  searchRules?: string
}
export interface Form {
  id: number
  status: string
  name: string
  description: string
  /**
   * The key in `forms`, unless the entry names another type: `work_order` is a `task`, and
   * `inspection` is `custom`. Since forms can share a type, it takes the id to tell them apart.
   */
  type: string
  /**
   * Their order matters beyond display: `createForms` derives the ids from it.
   */
  fields: FormField[]
  /** Posts keep the values of these, which are still no more for everybody than they were. */
  removedFields: FormField[]
  options: Record<string, unknown>
  canCreateFolder: boolean
  canCreatePost: boolean
  searchable: boolean
  /**
   * A deleted form stays in the list that `createForms` returns, so the ids of those after it
   * hold. Whoever lists forms has to leave it out.
   */
  deleted?: boolean
}
/** A field that others can start from. */
export interface FormFieldTemplate {
  id: number
  name: string
  description: string
  field: FormField
}
/**
 * A field as it is written in this record: name and type are a must, and `completeField` has a
 * default for whatever else a full field requires.
 */
type NewField = Pick<FormField, 'name' | 'type'> & Partial<FormField>

/**
 * `label` comes after `...more` because it is merged, not replaced. With `{ label: { post: '' } }`
 * only the text in posts becomes empty, while `input` and `search` keep the common label; were
 * `more` spread last, those two would be lost.
 */
const field = (name: string, type: string, label: string, more?: Partial<FormField>): NewField => ({
  name,
  type,
  ...more,
  label: { input: label, post: label, search: label, ...more?.label },
})
// A post's text speaks for itself to its readers.
const body = field('body', 'textarea', 'Text', { label: { post: '' } })
/**
 * One object for several forms, as are `body` and `priority`. Each form still gets a field with an
 * id of its own, because `completeField` copies it.
 */
const assignedTo = field('assigned_to', 'mention', 'Assigned to', { options: { groupMention: 1 } })
const priority = field('priority', 'dropdown', 'Priority', { values: 'High,Medium,Low' })
const datetime = field('event_datetime', 'event_datetime', 'Date and time')
/**
 * A copy, so that events demand a date while the inspection, which takes `datetime` itself, can go
 * without one.
 */
const eventDatetime = { ...datetime, required: true }

/** What readers can answer. In lists the answers may have shorter names. */
const answer = (label: string, options: Record<string, unknown>, more?: Partial<FormField>) =>
  field('viewer_input', 'viewer_input', label, { options, ...more })
/**
 * The three lists run side by side: the first label belongs to the first value, and so on. An
 * answer added to one has to be added to the others at the same place.
 */
const attendance = answer('Are you coming?', {
  type: 'radio',
  values: ['Attending', 'Not Attending'],
  label: ['Attending', 'Not Attending'],
  list_label: ['Attending', 'Not Attending'],
  max_response_label: 'Number of seats',
})
/**
 * Makes a checkbox of two states, where 0 goes with the first text of each pair and 1 with the
 * second. The policy gives the same text for both, so there only the texts in lists tell the
 * states apart.
 */
const tick = (label: string, [open, done]: string[], [openInLists, doneInLists]: string[]) =>
  answer(label, { type: 'checkbox', values: [0, 1], label: [open, done], list_label: [openInLists, doneInLists] })

/**
 * Has a field of every type, one for each right, and a type that clients don't know; searches take one of each kind.
 * Some options are stored with escapes, and one only looks so.
 */
const inspection: NewField[] = [
  field('intro', 'label', 'Fill this in <b>at the berth</b>.', {
    // It holds nothing: the search asks for a badge of the author.
    label: { post: 'Inspected at the berth', search: 'Badge of the inspector' },
    searchType: 'badge',
  }),
  body,
  field('ship', 'input', 'Ship', { required: true, searchType: 'string' }),
  field('reference', 'input', 'Reference', { required: true, options: { default_value: ':post_id' } }),
  field('passengers', 'input_long', 'Passengers', { validationRegex: '/[0-9]*/', searchType: 'inputRange' }),
  field('repair_cost', 'input_double', 'Repairs', {
    options: { prefix: '$', filter: 'commaNumber' },
    validationRegex: '/(\\d*[.]?\\d{0,2}|^$)/',
  }),
  field('berth', 'dropdown', 'Berth', {
    values: 'North quay,South quay,Outer harbour',
    options: { default_value: 'North quay', allowInlineEditingBlocks: 1 },
    security: 'all',
    searchType: 'dropdown',
  }),
  datetime,
  answer('Can she sail?', {
    type: 'radio',
    values: ['Yes', 'After repairs', 'No'],
    require_approval: true,
    require_approval_label: 'The captain confirms the answers',
    onlyEditable: 'inspectors',
  }),
  field('due_date', 'date', 'Next inspection', { options: { preventPastDateSelect: 1 }, searchType: 'dateRange' }),
  field('seaworthy', 'checkbox', 'Seaworthy', { searchType: 'boolean' }),
  field('inspectors', 'mention', 'Inspectors', { options: { groupMention: 1 }, searchType: 'mention' }),
  field('contact', 'contact', 'Contact', {
    label: { inputSearch: 'Member or room', buttonLabelLabel: 'Text of the button' },
  }),
  field('harbours', 'dataset_select', 'Harbours', {
    options: { data_set_id: 1, limit: 3, orderByValue: 1, orderAsNumber: 1 },
    searchType: 'dataset_select',
  }),
  field('alt_post_id', 'alt_post_id', 'Unique id'),
  field('prereq_ids', 'prereq_ids', 'Comes after'),
  field('papers', 'files', 'Papers', { options: { allow_requirements: 1 } }),
  field('logs', 'atoms', 'Logs', { options: { show_download: 0 } }),
  field('photos', 'images', 'Photos'),
  field('film', 'video_private', 'Film', { options: { max: 1 } }),
  field('measurements', 'metadata', 'Measurements'),
  field('weather', 'radio', 'Weather', { values: ['Calm', 'Rough%20sea', '100% fog'], searchType: 'radio' }),
  field('approval', 'input', 'Approved by', { required: true, security: 'owners_only_create_edit' }),
  field('defects', 'input', 'Defects', { security: 'owners_only_view' }),
  field('budget', 'input', 'Budget', { security: 'owners_only' }),
  field('checked', 'input', 'Checked', { values: 'Hull,Deep%20sea%20gear,100%', searchType: 'checkbox' }),
  field('insured', 'checkbox', 'Insured', { values: 1, searchType: 'checkbox' }),
]

/** Has a field of every type that profiles know, one that they don't, and one for administrators. */
const profile: NewField[] = [
  field('job_title', 'input', 'Job', { searchType: 'string' }),
  field('mobile_number', 'input', 'Mobile'),
  field('my_office', 'dropdown', 'Office', {
    values: 'Head office,North quay,On board',
    options: { blankOption: 1 },
  }),
  field('biography', 'textarea', 'About me'),
  field('on_board_since', 'date', 'On board since'),
  field('boat_licence', 'checkbox', 'Boat licence'),
  field('deputies', 'mention', 'Deputies', { options: { groupMention: 1 } }),
  field('languages', 'dataset_select', 'Languages', { options: { data_set_id: 2, limit: 3 } }),
  field('certificates', 'atoms', 'Certificates'),
  field('photos', 'images', 'Photos'),
  field('cabin', 'input_long', 'Cabin'),
  // These follow the account.
  field('email', 'input', 'Email', { editable: false }),
  field('external_user', 'input', 'External', { editable: false }),
  field('personnel_number', 'input', 'Personnel number', { security: 'owners_only' }),
]

/**
 * Meant to be spread into the `options` of a form, beside others such as `titleLabel`.
 */
const noFurniture = { disableHashtags: true, disableMentions: true, disableGlobalAttachments: true }

/** By their keys, under which folders and posts name them. The settings name the first two by their ids. */
const forms: Record<string, { name: string; fields?: NewField[] } & Partial<Omit<Form, 'fields'>>> = {
  profile: {
    name: 'Profile',
    fields: profile,
    searchable: true,
    canCreateFolder: false,
  },
  private_message: { name: 'Private Post', canCreateFolder: false },
  post: { name: 'Post' },
  discussion: { name: 'Discussion', searchable: true },
  task: {
    name: 'Task',
    fields: [
      body,
      priority,
      field('due_date', 'date', 'Due'),
      assignedTo,
      answer('How far are you?', {
        type: 'radio',
        values: ['Not Started', 'In Progress', 'Completed'],
        defaultValue: 'Not Started',
      }),
    ],
    searchable: true,
  },
  help_desk: {
    name: 'Help Desk',
    fields: [
      body,
      field('ticket_status', 'dropdown', 'Ticket status', {
        values: 'Pending approval,In progress,Closed',
        options: { default_value: 'Pending approval', allowInlineEditingBlocks: 1 },
        security: 'all',
      }),
      field('urgency', 'dropdown', 'Urgency', {
        values: 'High,Medium,Low',
        options: { default_value: 'Medium' },
      }),
      field('category', 'dropdown', 'Category', { values: 'Devices,Programs,Access', options: { blankOption: 1 } }),
      field('ship', 'dropdown', 'Ship', { values: 'MS Polaris,MS Aurora,MS Capella', options: { blankOption: 1 } }),
      assignedTo,
    ],
  },
  ticketing: { name: 'Ticket' },
  video: { name: 'Video', fields: [field('film', 'video_private', 'Film', { options: { max: 1 } }), body] },
  event: { name: 'Events', fields: [eventDatetime, body, attendance], searchable: true },
  event_vo: { name: 'Non RSVP Events', fields: [eventDatetime, body] },
  training: {
    name: 'Training',
    fields: [
      body,
      field('material', 'files', 'Material', {
        options: { allow_requirements: 1, show_download: 1, show_view_report: 1 },
      }),
      field('alt_post_id', 'alt_post_id', 'Unique id'),
      field('prereq_ids', 'prereq_ids', 'Comes after'),
      tick('Done?', ['I have not taken this course yet', 'I have taken this course'], ['Open', 'Completed']),
    ],
  },
  policy: {
    name: 'Policy',
    fields: [
      body,
      tick('Agreed?', ['I have read this and agree', 'I have read this and agree'], ['Unacknowledged', 'Accepted']),
    ],
  },
  pocket_listing: { name: 'Room to let' },
  speaker: {
    name: 'Talk',
    fields: [body, answer('Will you listen?', { type: 'radio', values: ['In the hall', 'Online', 'Another time'] })],
    options: { titleLabel: 'Topic', ...noFurniture },
  },
  custom: { name: 'Log' },
  inspection: { name: 'Inspection', fields: inspection, type: 'custom', searchable: true },
  // The builder doesn't list these two.
  loop: { name: 'Room', canCreateFolder: false },
  realtime: { name: 'Chat', canCreateFolder: false },
  order: { name: 'Order' },
  /** Its folders are gone. */
  bug: { name: 'Defect' },
  work_order: {
    name: 'Work order',
    type: 'task',
    fields: [
      body,
      field('done', 'dropdown', 'Status', {
        values: 'Not started,In progress,Completed',
        options: { default_value: 'Not started', allowInlineEditingBlocks: 1 },
        security: 'all',
      }),
      priority,
      field('due_date', 'date', 'Due'),
      assignedTo,
    ],
  },
  /** A folder still has it, and nobody can read it. */
  visit: { name: 'Visit', deleted: true },
  property_sales: { name: 'Boat for sale', searchable: true },
  /** Programs count these events by two fields that nobody sees. */
  briefing: {
    name: 'Briefing',
    type: 'event',
    fields: [eventDatetime, body, field('cost_type', 'metadata', ''), field('audit_key', 'metadata', '')],
  },
}

/** The rule that an administrator would choose for such a search, where it has another name. Two have none. */
const searchRules: Record<string, string | undefined> = {
  inputRange: 'range',
  dateRange: 'range',
  mention: 'string',
  boolean: undefined,
  badge: undefined,
}
/**
 * Asks with `in` and not with `??`, since an undefined entry is an answer too: `boolean` has no
 * rule, and a fallback would turn it into the rule `boolean`. So `dateRange` gives `range`,
 * `dropdown` is not listed and gives itself, and a field without a search type gives `none`.
 */
const ruleOf = ({ searchType = 'none' }: NewField) => (searchType in searchRules ? searchRules[searchType] : searchType)

/**
 * Ids start at 1, in the order of the record: `profile` is 1, and `inspection`, the sixteenth,
 * gives id 16 and type `custom`. An unknown key isn't refused but gives id 0, which no form has.
 * The keys must not look like whole numbers, because JavaScript would put those before all others.
 */
export const formOf = (key: string) => ({ id: Object.keys(forms).indexOf(key) + 1, type: forms[key]?.type ?? key })

/** The key of the form with this id. */
export const formKeyOf = (id: number) => Object.keys(forms)[id - 1]

/**
 * The field is spread last, so whatever it has wins over the defaults, even a key that is there
 * with the value undefined. That is how a field without a search rule ends up with undefined
 * instead of `none`. `label` and `options` are taken over whole, not merged.
 */
export const completeField = (field: NewField & { id: number }): FormField => ({
  status: 'visible',
  label: {},
  options: {},
  editable: true,
  required: false,
  searchType: 'none',
  searchRules: 'none',
  ...field,
})

/**
 * Builds new forms and fields on each call, but a `label` or `options` given in the record is the
 * same object every time, and `body` shares its label among forms. Replace these instead of
 * changing them in place, or the change shows up in other forms and in later calls. An entry
 * without `fields` gets `body` alone.
 */
export const createForms = (): Form[] =>
  Object.entries(forms).map(([key, { fields = [body], ...form }]) => {
    // The third field of `task`, at place 2 of form 5, becomes 502. In the field below, `...each`
    // follows the derived values, so an id or a rule written in the record would win over them.
    const { id, type } = formOf(key)
    return {
      id,
      type,
      status: 'active',
      description: '',
      options: {},
      canCreateFolder: true,
      canCreatePost: true,
      searchable: false,
      ...form,
      fields: fields.map((each, place) =>
        completeField({
          id: 100 * id + place,
          searchRules: ruleOf(each),
          ...each,
        }),
      ),
      removedFields: [],
    }
  })

/** How far a post of such a type can be; the first is that of a new one. */
export const statuses: Record<string, string[]> = {
  task: ['Not started', 'In progress', 'Pending approval', 'Incomplete', 'Completed'],
  training: ['Not started', 'In progress', 'Completed'],
  help_desk: ['Pending approval', 'In progress', 'Closed'],
  ticketing: ['Pending approval', 'In progress', 'Closed'],
  event: ['No response', 'Attending', 'Not attending'],
  event_vo: ['No response', 'Attending'],
  policy: ['Unacknowledged', 'Accepted'],
  pocket_listing: ['Pocket Listing'],
}
