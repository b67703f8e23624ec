/**
 * Maps the two view types to label ids of the same name.
 */
export const viewLabels = { overall: 'overall', unique: 'unique' }
