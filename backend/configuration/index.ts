import type { Service } from '../http/service';

export const configurationService: Service = { prefix: '/configuration' };
