export { readContact, type Contact } from './readContact';
export { readIncidents, readPeriod } from './readPeriod';
export { readScores, readStanding, type Scores, type Standing } from './readStanding';
export { deleteReply, postReply, putReply, type ReplyOutcome } from './replies';
export { openReviews, type ReviewList } from './reviewPages';
export { readReview, readReviews } from './reviews';
