export { answer, answerOf, ask } from './ask';
export { RootNavigation, type Navigator, type Route } from './rootNavigation';
export type { AnswerOf, ParamOf, RouteName, ScreenName } from './routes';
