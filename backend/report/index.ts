import type { Service } from '../http/service';

export const reportService: Service = { prefix: '/report' };
