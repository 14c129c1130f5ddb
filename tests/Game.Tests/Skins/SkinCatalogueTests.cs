/*
 * Checks prices, permanent unlocks and loans of skins against a small catalogue of five. Open
 * applies the settings, builds the skins and adds the controller after them, so the controller
 * finds them all. Restart followed by another Open shows what has been stored and what was only in
 * memory.
 */
using Skin = Segno.Game.LineCustomizationNames;

namespace Segno.Game.Tests;

public class SkinCatalogueTests : SettingsTest
{
    private LineCustomizationController Skins => LineCustomizationController.Instance!;

    [Fact]
    public void PricesComeFromTheSettingsAndBadPartsChangeNothing()
    {
        Open("VZ_LinePrices", "Headphones:450; headphones : 10;Chaos;Witch:only_for_friends;Jelly:-70;Jelly:1:2");
        // The second entry for headphones doesn't replace the first. Chaos has no price in the
        // text and keeps 700. The words for Witch become a label and its price -1, and Jelly ends
        // at -1 too, with neither 1 nor -70 taken over.
        Assert.Equal((450, -1, 700, -1), (Skins.GetPrice(Skin.Headphones), Skins.GetPrice(Skin.Witch), Skins.GetPrice(Skin.Chaos), Skins.GetPrice(Skin.Jelly)));
        Assert.Equal(("450", "only_for_friends"), (Skins.GetPriceTitle(Skin.Headphones), Skins.GetLineParams(Skin.Witch)!.AvailabilityLabel));
        // Witch comes last because of its label, although it has the same price as Jelly.
        Assert.Equal([Skin.Jelly, Skin.Headphones, Skin.Chaos, Skin.Witch], Skins.LockedHeads.Select(static skin => skin.Type));
    }

    [Fact]
    public void ASkinThatIsWonStaysAndALentOneEndsWithItsTime()
    {
        Open();
        Skins.Unlock(Skin.Chaos, UnlockLineSource.TaskSystem);
        Skins.UnlockTemporairly(Skin.Witch, UnlockLineSource.Coins, 4);
        Skins.UnlockTemporairly(Skin.Witch, UnlockLineSource.Coins);
        // A second loan is added to the time that is left: 4 minutes and the default of 10 make
        // 14.
        Assert.Equal(14, Skins.UnlockedTemporairlyTimeLeft(Skin.Witch).TotalMinutes, 0.1);
        Skins.SetType(Skin.Witch);
        // A lent skin is not listed among the unlocked ones, even while it is worn.
        Assert.Equal(new[] { Skin.Line, Skin.Chaos }.Order(), Skins.UnlockedHeads.Select(static skin => skin.Type).Order());

        Restart();
        Open();
        Assert.Equal((true, true, Skin.Witch), (Skins.IsPermanentUnlocked(Skin.Chaos), Skins.IsUnlocked(Skin.Witch), Skins.CurrentSettings!.Type));

        // Moves the stored end of the loan one second into the past, so the test needn't wait.
        // After the restart the line must fall back to its plain look.
        PlayerDataStore.Instance.SetDateTime("UnlockedSettingsTemporairlyDateTimeDataKey_Witch", GameUtils.GetServerTime().AddSeconds(-1));
        Restart();
        Open();
        Assert.Equal((false, Skin.Line), (Skins.IsUnlocked(Skin.Witch), Skins.CurrentSettings!.Type));
    }

    private void Open(params ReadOnlySpan<string> settings)
    {
        Configure(settings);
        var root = new SceneObject("Skins");
        foreach (var type in new[] { Skin.Line, Skin.Headphones, Skin.Chaos, Skin.Witch, Skin.Jelly })
        {
            var skin = new SceneObject(type.ToString(), root);
            var head = new SceneObject("Head", skin).Add<PrefabLoader>();
            skin.Add<LineCustomizationSettings>(made =>
            {
                made.Type = type;
                made.KeyName = type.ToString();
                made.Head = head;
                made.forEvent = SpecialEventType.NONE;
                made.Line = Mesh.Shape("Cube");
                made.Ending = Mesh.Shape("Cube");
                // Line is free and every other skin costs 700 unless the settings say otherwise.
                made.Price = type == Skin.Line ? 0 : 700;
            });
        }

        root.Add<LineCustomizationController>();
        World.Add(root);
        Host.Step(2);
    }
}
