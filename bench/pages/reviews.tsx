import { registerRootComponent } from 'expo';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { MemberStore, VehicleStore } from '@/data/stores';
import type { MemberRecord, VehicleRecord } from '@/domain/records';
import type { Review } from '@/domain/quality';
import { openDraft } from '@/quality/reviews/draft';
import { ReplyBox } from '@/quality/reviews/ReplyBox';
import { ReviewCard, type ReviewActions } from '@/quality/reviews/ReviewCard';
import { Phone, redrawn, timed } from './phone';
import { stillOf } from './still';

const ignore = () => undefined;

const reviews = Array.from({ length: 50 }, (_, index): Review => ({
  id: String(index),
  avatar: '',
  name: 'Nguyễn Thị Hồng Nhung',
  bookingCode: `HL${700_100 + index}`,
  tripName: 'Sài Gòn - Đà Lạt',
  tripDate: '2026-03-09',
  tripTime: '07:00',
  driverIds: [String(index % 30)],
  vehicleId: String(index % 50),
  stars: 1 + (index % 5),
  date: '2026-03-10',
  scores: { safety: 5, service_quality: 4, staff: 5, information: 4, amenity: 3, information_missing: 5 },
  comment: 'Xe sạch, tài xế chạy êm, đến nơi sớm hơn 10 phút.',
  images: [],
  replies:
    index % 2 === 0
      ? []
      : [{ id: '1', author: 'Minh Khuê', date: '2026-03-10', time: '09:15', content: 'Cảm ơn chị, hẹn gặp lại!' }],
}));
MemberStore.setMembers(
  Array.from({ length: 50 }, (_, index) => ({ id: String(index), name: 'Lê Hoàng Phúc' }) as MemberRecord),
);
VehicleStore.setVehicles(
  Array.from({ length: 50 }, (_, index) => ({ id: String(index), license: '51B-123.45' }) as VehicleRecord),
);

const draft = openDraft({ setReplies: ignore });
const actions: ReviewActions = { onScores: ignore, onPicture: ignore, onReply: draft.begin, onDelete: ignore };

const Cards = ({ count }: { count: number }) => (
  <View testID="cards">
    {reviews.slice(0, count).map((review) => (
      <ReviewCard key={review.id} review={review} draft={draft} actions={actions} />
    ))}
  </View>
);

let still: ReactNode;

type Shown = 'none' | 'cards' | 'still' | 'list';
let show: (next: Shown) => void = ignore;

function Page() {
  const [shown, setShown] = useState<Shown>('none');
  show = setShown;
  return (
    <Phone>
      {shown === 'cards' && <Cards count={10} />}
      {shown === 'still' && still}
      {shown === 'list' && (
        <>
          <Cards count={50} />
          <ReplyBox draft={draft} />
        </>
      )}
    </Phone>
  );
}

const CARD = '[data-testid=cards] > *';
let letters = 0;

/** A letter, as the keyboard writes it. */
function type() {
  const field = document.querySelector('input');
  letters += 1;
  field?.focus();
  document.execCommand('insertText', false, letters % 40 === 0 ? ' ' : 'a');
}

const bench = {
  show(next: Shown) {
    const time = timed(() => show(next));
    const drawn = document.querySelector('[data-testid=cards]');
    if (next === 'cards' && drawn) still ??= stillOf(drawn, 0);
    return time;
  },
  begin: () => timed(() => reviews[0] && draft.begin(reviews[0])),
  type: () => timed(type),
  cardsOfLetter: () => redrawn(CARD, type),
};

export type ReviewBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);
