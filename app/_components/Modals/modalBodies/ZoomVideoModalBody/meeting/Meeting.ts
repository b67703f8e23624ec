/** Somebody in a meeting. Who joins from two devices is there twice. */
export interface Participant {
  /** Of this presence in the meeting, not of the member. */
  id: number
  /** `<display name>:<member id>`, as all clients of these meetings write it. */
  name: string
  isHost: boolean
  isManager: boolean
  isVideoOn: boolean
}

/** What lets a member into a meeting. */
export interface Admission {
  meetingName: string
  signature: string
  participantName: string
  password: string
}

export type DeviceKind = 'audioinput' | 'audiooutput' | 'videoinput'

/** The microphone of this client in the meeting. Who has none, or has muted it, still hears the others. */
export type AudioState = 'none' | 'muted' | 'on'

/**
 * All that a call asks of the service that carries it. Its promises settle as the service answers: a refused microphone or
 * camera rejects.
 */
export interface Meeting {
  /** Rejects with an `errorCode` where the service gives one. */
  join: (admission: Admission) => Promise<void>
  /** Leaves, or ends the meeting for everybody, and then lets go of camera, microphone and connection. Safe at any time. */
  leave: (endForAll?: boolean) => Promise<void>

  /** This client among the participants, once it has joined. */
  getSelf: () => Participant | undefined
  /** Everybody, this client included, in the order in which they came. */
  getParticipants: () => readonly Participant[]
  /** Who speaks, or shows something: an id of the list. */
  getActiveParticipant: () => number | undefined
  remove: (participantId: number) => Promise<void>

  getAudio: () => AudioState
  /** Joins the meeting's audio, with the microphone on. Whoever asks meanwhile gets the same answer. */
  startAudio: () => Promise<void>
  mute: () => Promise<void>
  unmute: () => Promise<void>
  startVideo: () => Promise<void>
  stopVideo: () => Promise<void>
  /**
   * An element that shows a participant's camera, this client's own included. It fills the box that it is put into, which
   * must stand in a `VideoArea`. Some browsers draw the picture behind it: nothing between the two may have a background.
   */
  attachVideo: (participantId: number) => Promise<HTMLElement>
  detachVideo: (participantId: number) => Promise<void>

  /** Asks for no permission: a device that the member hasn't allowed yet has no label. */
  getDevices: () => Promise<readonly Pick<MediaDeviceInfo, 'kind' | 'label' | 'deviceId'>[]>
  switchDevice: (kind: DeviceKind, deviceId: string) => Promise<void>

  /** Runs the listener after each change of what the `get…` functions answer, save the devices. */
  onChange: (listener: () => void) => () => void
  /**
   * Runs the listener when this client is out of the meeting without its own `leave`: `isOver` where it has ended for
   * everybody, else this client alone was removed or has lost the connection.
   */
  onClosed: (listener: (isOver: boolean) => void) => () => void
}
