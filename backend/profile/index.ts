import type { Service } from '../http/service';

export const profileService: Service = { prefix: '/profile' };
