/** Megabytes of pictures in memory after each evening of one account: errands at home, a battle, home again. */
export async function measurePictures(browser, evenings) {
  const page = await browser.open(3);
  await page.evaluate(async () => {
    await window.driveGame({ seed: 1, density: 3, lessons: false, locale: "en" });
    const { Career } = await window.tools.career();
    window.career = new Career(window.driver);
  });
  const megabytes = [];
  for (let evening = 0; evening < evenings; evening++)
    megabytes.push(
      await page.evaluate(async () => {
        await window.career.prepare();
        return (await window.career.fight()).picturesMb;
      }),
    );
  await page.close();
  return { evenings, megabytes: megabytes.at(-1), grown: megabytes };
}
