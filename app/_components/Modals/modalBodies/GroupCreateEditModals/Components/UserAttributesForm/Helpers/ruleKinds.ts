export type RuleKind = 'profile' | 'event' | 'training'

/** The kinds that a rule's name tells by itself; any other one is that of a field of the profile. */
export const radioDefaultStateMap: string[] = ['training', 'event'] satisfies RuleKind[]

export const kindOf = (name: string) => (radioDefaultStateMap.includes(name) ? name : 'profile') as RuleKind

/** A rule that another kind is chosen for begins anew: what it said before would be read as the id of an event. */
export const emptyRule = (kind: RuleKind) => ({ name: kind === 'profile' ? '' : kind, value: '' })
