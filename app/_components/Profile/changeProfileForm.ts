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
}

export type ProfileAction =
  | { type: ProfileActionType.setFirstName; firstName: string }
  | { type: ProfileActionType.setLastName; lastName: string }
  | { type: ProfileActionType.setCustomFormFiled; customFormFieldUpdates: Record<string, unknown> }

export function changeProfileForm({ customFormFields }: ProfileFormState, action: ProfileAction) {
  switch (action.type) {
    case ProfileActionType.setFirstName:
      return { firstName: action.firstName }
    case ProfileActionType.setLastName:
      return { lastName: action.lastName }
    case ProfileActionType.setCustomFormFiled:
      return { customFormFields: { ...customFormFields, ...action.customFormFieldUpdates } }
  }
}
