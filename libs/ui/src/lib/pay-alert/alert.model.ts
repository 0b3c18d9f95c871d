export enum AlertType {
  Success,
  Error,
  Info,
  Warning,
}

/** A toast. Without a message it is a command to clear the host. */
export class Alert {
  id?: string;
  type?: AlertType;
  message?: string;
  autoClose?: boolean;
  keepAfterRouteChange?: boolean;
  fade?: boolean;

  constructor(init?: Partial<Alert>) {
    Object.assign(this, init);
  }
}
