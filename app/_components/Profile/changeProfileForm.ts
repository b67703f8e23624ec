export interface ProfileFormState {
  firstName: string
  lastName: string
  /** The values by the names of their fields. */
  customFormFields: Record<string, unknown>
}

export enum ProfileActionType {
  setFirstName,
  setLastName,
  setCustomFormFiled,
  resetState,
}

export type ProfileChange =
  | { type: ProfileActionType.setFirstName; firstName: string }
  | { type: ProfileActionType.setLastName; lastName: string }
  | { type: ProfileActionType.setCustomFormFiled; customFormFieldUpdates: Record<string, unknown> }

/** A reset takes everything back to what is stored. */
export type ProfileAction = ProfileChange | { type: ProfileActionType.resetState }

export function changeProfileForm({ customFormFields }: ProfileFormState, action: ProfileChange) {
  switch (action.type) {
    case ProfileActionType.setFirstName:
      return { firstName: action.firstName }
    case ProfileActionType.setLastName:
      return { lastName: action.lastName }
    case ProfileActionType.setCustomFormFiled:
      return { customFormFields: { ...customFormFields, ...action.customFormFieldUpdates } }
  }
}
