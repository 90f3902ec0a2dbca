import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { readCodes } from './codeReader';
import type { CameraViewProps } from './types';

const wanted: MediaStreamConstraints = { video: { facingMode: 'environment' } };

/** The computer's own camera. */
export default function BrowserCamera({ torch, onCode, onMissing }: CameraViewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [stream, setStream] = useState<MediaStream>();
  const tellCode = useEffectEvent(onCode);
  const tellMissing = useEffectEvent(() => onMissing?.());

  useEffect(() => {
    let isGone = false;
    let opened: MediaStream | undefined;
    const close = () => opened?.getTracks().forEach((track) => track.stop());
    (async () => {
      opened = await navigator.mediaDevices.getUserMedia(wanted);
      if (isGone) close();
      else setStream(opened);
    })().catch(() => {
      if (!isGone) tellMissing();
    });
    return () => {
      isGone = true;
      close();
    };
  }, []);

  useEffect(() => {
    const picture = video.current;
    if (!stream || !picture) return undefined;
    picture.srcObject = stream;
    return readCodes(picture, (text, unseen) => tellCode(text, unseen));
  }, [stream]);

  useEffect(() => {
    const light: MediaTrackConstraintSet & { torch: boolean } = { torch };
    // Few computers have a light to switch on.
    stream?.getVideoTracks().forEach((track) => track.applyConstraints({ advanced: [light] }).catch(() => undefined));
  }, [stream, torch]);

  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
