export { assign } from './assign';
export { assignmentLists, type CrewLimits } from './lists';
