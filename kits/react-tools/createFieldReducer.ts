type Replacements<State, Fields extends Record<string, keyof State>> = {
  [Type in keyof Fields]: { type: Type } & Pick<State, Fields[Type]>
}[keyof Fields]

/** A reducer whose actions replace one field each: the one that is named here for their type, and that they carry. */
export const createFieldReducer =
  <State extends object>() =>
  <const Fields extends Record<string, keyof State>>(fields: Fields) =>
  (state: State, action: Replacements<State, Fields>): State => {
    const field = fields[action.type as keyof Fields]
    if (!field) throw new Error(`There is no action "${String(action.type)}"`)
    return { ...state, [field]: action[field as unknown as keyof typeof action] }
  }
