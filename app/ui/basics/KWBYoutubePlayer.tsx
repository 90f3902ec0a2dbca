import { useMemo } from 'react';
import { View } from 'react-native';
import { WebView } from '@/platform/webview';
import type { PictureSource } from '../pictures';
import { useImageHeight } from './useImageHeight';

interface KWBYoutubePlayerProps {
  videoId: string;
  width: number;
  /** The thumbnail: the player takes its proportions. */
  source?: string | PictureSource;
  /** Used when the thumbnail does not tell its proportions; without it, those of most videos. */
  height?: number;
  testID?: string;
}

/** The player only plays for pages that say who they are. A phone's web view says nothing by itself. */
const headers = { Referer: 'https://app.tolvan.manager' };

export function KWBYoutubePlayer({ videoId, width, source, height = (width * 9) / 16, testID }: KWBYoutubePlayerProps) {
  const page = useMemo(
    () => ({ uri: `https://www.youtube.com/embed/${encodeURIComponent(videoId)}?playsinline=1`, headers }),
    [videoId],
  );
  return (
    <View testID={testID} style={{ width, height: useImageHeight(source, width, height) }}>
      <WebView source={page} />
    </View>
  );
}
