export { BannerHost } from './BannerHost';
export { CentredFrame } from './CentredFrame';
export { DialogAlert } from './DialogAlert';
export { press } from './press';
export { AnswerButton, QuestionHead, showQuestion } from './question';
export { ToastHost } from './ToastHost';
