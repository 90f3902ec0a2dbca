/** The permission that iOS wants before an app may follow its user across apps. Elsewhere it counts as given. */
export interface Tracking {
  isGranted(): Promise<boolean>;
  request(): Promise<boolean>;
}
