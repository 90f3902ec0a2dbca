export interface CameraAccess {
  isGranted(): Promise<boolean>;
  /** Asks the user. A device without a camera has nothing to ask for and counts as granted. */
  request(): Promise<boolean>;
}

export interface CameraViewProps {
  torch: boolean;
  /** The text of a code in view, as often as it is read. Browsers also tell for how many ms none was in view before. */
  onCode: (text: string, unseen?: number) => void;
  /** There is no camera that could show anything, or another app holds it. */
  onMissing?: () => void;
}
