/*
 * Checks the contrast of quiet text on three backgrounds for the palette of each configured level
 * and for the main one. The ratio must be at least 4.5, and 21 is the highest there can be.
 */
namespace Segno.Game.Tests;

public class ReadableColorTests : GameTest
{
    [Fact]
    public void QuietTextsAreReadableOnTheBoxesOfEveryLevel()
    {
        var looks = LocalModelManager.Instance.LevelConfig_menu_color.GetAllBeans().Select(static row => row.Palette).Append(Palette.Main);
        Assert.All(looks, static look =>
        {
            Color[] boxes = [look.Card, look.Surface, Palette.Calm(Color.Lerp(look.Horizon, Color.White, 0.5f))];
            // Quiet text is see-through white, so its visible colour is the box blended towards
            // white by its alpha.
            Assert.All(boxes, static box => Assert.InRange(Contrast.Between(box, Color.Lerp(box, Color.White, Style.QuietText.A)), 4.5f, 21));
        });
    }
}
