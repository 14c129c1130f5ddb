/*
 * Covers two sides of hats: the stored list of won ones, and the loader that puts a hat on a
 * wearer. The first test works on the saved text itself. The second builds a skin with its list of
 * permitted hats, then a wearer with two attachment points, and reads the names of what hangs
 * there.
 */
using static Segno.Game.HatType;

namespace Segno.Game.Tests;

/// <summary>Tests how players win and wear hats, and which hats fit a skin.</summary>
public class HatTests : SettingsTest
{
    private static HatSelectionModel Hats => HatSelectionModel.Instance;

    [Fact]
    public void WonHatsStayWhateverElseTheListHolds()
    {
        Hats.UnlockHat(Sombrero);
        Hats.UnlockHat(BambooDragonfly);
        // Numbers are stored in the order of winning: Sombrero is 4 and BambooDragonfly is 2.
        Assert.Equal("4-2", PlayerDataStore.Instance.GetString("Decorate_HatType_Unlock", ""));
        PlayerDataStore.Instance.SetString("Decorate_HatType_Unlock", "4-x--2");
        // The letter and the empty part between the two dashes are skipped. The hats come in the
        // order of their numbers, not of the text.
        Assert.Equal([BambooDragonfly, Sombrero], Enum.GetValues<HatType>().Where(Hats.IsHatUnlocked));
    }

    [Fact]
    public void AHeadWearsWhatItHasRoomFor()
    {
        Configure();
        var skins = new SceneObject("Skins");
        var skin = new SceneObject("Line", skins);
        var head = new SceneObject("Head", skin).Add<PrefabLoader>();
        skin.Add<LineCustomizationSettings>(made =>
        {
            made.Head = head;
            made.Line = Mesh.Shape("Cube");
            made.Ending = Mesh.Shape("Cube");
            // The only false is at index 1 and bars BambooDragonfly, which has the number 2. The
            // index is thus the hat's number minus one.
            made.canHats = [true, false, true, true, true];
        });
        skins.Add<LineCustomizationController>();
        World.Add(skins);

        var wearer = new SceneObject("Wearer");
        var (top, side) = (new SceneObject("Top", wearer), new SceneObject("Side", wearer));
        var hats = wearer.Add<HatLoader>(hats => (hats.hatPoint, hats.hatPointXmas) = (top.Transform, side.Transform));
        World.Add(wearer);
        Assert.Equal(("Sombrero", ""), PutOn(Sombrero));
        // SantaHat uses the second point. Both points are read each time, so a previous hat that
        // stayed on would show as well.
        Assert.Equal(("", "SantaHat"), PutOn(SantaHat));
        Assert.Equal(("", ""), PutOn(BambooDragonfly));
        Assert.Equal(("CylinderHat", ""), PutOn(CylinderHat));
        Assert.Equal(("", ""), PutOn(None));

        (string, string) PutOn(HatType hat)
        {
            hats.resetHat(hat);
            Host.Step(3);
            return (string.Join(' ', top.Children.Select(static child => child.Name)), string.Join(' ', side.Children.Select(static child => child.Name)));
        }
    }
}
