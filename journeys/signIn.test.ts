import assert from 'node:assert/strict';
import { journey } from './journey';

const tabsOf: Record<string, string[]> = {
  'manager.demo': ['Đặt vé', 'Vé nhận', 'Lịch chạy', 'Tổng quan', 'Thông báo', 'Menu'],
  'seller.demo': ['Đặt vé', 'Vé nhận', 'Báo cáo', 'Thông báo', 'Menu'],
  'agent.demo': ['Đặt vé', 'Thông báo', 'Menu'],
  'dispatcher.demo': ['Đặt vé', 'Lịch chạy', 'Thông báo', 'Menu'],
  'admin.kwb': ['Đặt vé', 'Vé nhận', 'Lịch chạy', 'Tổng quan', 'Thông báo', 'Menu'],
};

for (const [username, tabs] of Object.entries(tabsOf)) {
  journey(`${username} signs in and sees the tabs of their rights`, async ({ walker }) => {
    await walker.signIn(username);
    if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
    await walker.seeTabs(...tabs);
  });
}

journey('empty inputs ask for nothing from the service', async ({ walker, requests }) => {
  await walker.signIn(' ', ' ');
  await walker.see('Vui lòng nhập tên đăng nhập');
  await walker.see('Vui lòng nhập mật khẩu');
  assert.deepEqual(await requests('/oauth/token'), []);
});

journey('a wrong password, an account without access and an unknown device are told apart', async (journey) => {
  const { walker, control } = journey;
  await walker.signIn('manager.demo', 'wrong');
  await walker.see('Tên đăng nhập hoặc mật khẩu không đúng. Vui lòng thử lại!');
  await walker.tap('ĐỒNG Ý');

  await walker.signIn('refused.demo');
  await walker.see('Đăng nhập bị từ chối');
  await walker.tap('ĐÃ HIỂU');

  await control('device-check', { company: 101, on: true });
  await walker.signIn('manager.demo');
  await walker.see('Thiết bị chưa được cấp quyền truy cập. Vui lòng liên hệ quản trị viên!');
});

journey('a signed-in user stays signed in until signing out', async ({ walker }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...(tabsOf['manager.demo'] ?? []));
  await walker.reload();
  await walker.seeTabs(...(tabsOf['manager.demo'] ?? []));

  await walker.page.getByRole('tab', { name: 'Menu' }).click();
  await walker.see('Nguyễn Thị Minh Khuê');
  await walker.tap('Đăng xuất');
  await walker.see('Bạn có muốn đăng xuất?');
  await walker.tap('ĐỒNG Ý');
  await walker.page.getByTestId('username').waitFor();
  assert.equal(await walker.page.getByTestId('username').inputValue(), 'manager.demo');

  const kept = await walker.page.evaluate(() => [...Object.keys(localStorage), ...Object.keys(sessionStorage)].sort());
  assert.deepEqual(kept.filter((key) => /user_(?!username|language)|token|agent/.test(key)), ['push-token']);
});

journey('a session that the service ended says so once and leads to the sign-in', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...(tabsOf['manager.demo'] ?? []));
  await control('end-sessions', { user: 'manager.demo' });
  await walker.page.evaluate(() => sessionStorage.setItem('app/@user_expired', '1'));
  await walker.reload();
  await walker.see('Phiên đăng nhập hết hạn. Vui lòng đăng nhập lại!');
  await walker.tap('ĐỒNG Ý');
  await walker.page.getByTestId('username').waitFor();
  assert.equal(await walker.page.getByRole('alertdialog').count(), 0);
});

journey('without the services a signed-in user still gets the tabs', async ({ walker, control }) => {
  await walker.signIn('manager.demo');
  await walker.seeTabs(...(tabsOf['manager.demo'] ?? []));
  await control('cut', { on: true });
  await walker.page.evaluate(() => sessionStorage.setItem('app/@user_expired', '1'));
  await walker.reload();
  await walker.seeTabs(...(tabsOf['manager.demo'] ?? []));
});
