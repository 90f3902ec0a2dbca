/** Every permission code that the app asks for, but the two that take rights away. */
export const allRights: readonly string[] = [
  '1100', '1500', '3000', '4000', '5003', '5004', '5006', '5007', '5009', '5014', '5015', '5019', '5020',
  '5021', '5022', '5024', '5030', '5031', '5032', '5033', '5034', '5035', '5036', '5037', '5041', '5044',
  '5045', '5048', '5049', '5051', '5053', '5058', '5059', '5066', '10070', '11026', '11027', '11031', '11032',
  '11037', '11039', '11046', '11055', '11056', '11057', '11059', '11062', '11069', '11071', '11072', '11073',
  '11076', '11077', '11078', '11079', '11080', '11082', '11085', '11086', '11089', '11090', '11094', '11095',
  '11096', '11124', '11130', '11134', '11150', '11181', '11200', '30006', '50058', '50059', '50481', '60004',
  '60007', '70002', '70006', '110501', '120001', '120002', '120003', '120004', '120005', '120006', '1200036',
];

/** Sells at a counter from the first call to the payment; fares of sold tickets and other statuses are not hers. */
export const sellerRights: readonly string[] = [
  '3000', '4000', '5003', '5004', '5006', '5007', '5020', '5021', '5022', '5024', '5031', '5035', '5041', '5045',
  '5048', '5051', '5066', '11026', '11037', '11079', '11089', '70006',
];

/**
 * Sells from a deposit: without a choice of payment and status, what is sold is paid at once. 11080 takes such a sale
 * back.
 */
export const agentRights: readonly string[] = [
  '5003', '5004', '5006', '5020', '5021', '5024', '5035', '5041', '5048', '11080',
];

/** Sends buses on their way and assigns crews; 70002 opens the app although no role group does. */
export const dispatcherRights: readonly string[] = [
  '5004', '5009', '5030', '5031', '5051', '5066', '11026', '11027', '11037', '11039', '11055', '11056', '11059',
  '11062', '11071', '11072', '11073', '11085', '70002',
];

export const permissionText = (rights: Iterable<string>) =>
  Array.from(rights, (code) => `1|${code}|1`).join('~');
