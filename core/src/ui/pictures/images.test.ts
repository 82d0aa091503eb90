import { img, imgAt } from './images';

test('a picture is found by its name, with or without a slash, and by its path', () => {
  const avatar = img('home/default_avatar.png');
  expect(avatar).not.toEqual(img('home/empty_data.png'));
  expect(img('/home/default_avatar.png')).toEqual(avatar);
  expect(imgAt('assets/images/home/default_avatar.png')).toEqual(avatar);
  expect(imgAt('assets/images/gone.png')).toBeUndefined();
});
