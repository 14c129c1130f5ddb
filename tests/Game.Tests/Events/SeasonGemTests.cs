/*
 * Checks the season's gems in three places: the single gem on a course, the group that limits its
 * number of gems, and the prices of the gifts that gems buy. AddGem builds a gem by hand and
 * serves other tests too.
 */
namespace Segno.Game.Tests;

public class SeasonGemTests : RunTest
{
    [Theory]
    [InlineData(SpecialEventType.NONE, 0)]
    [InlineData(SpecialEventType.CHRISTMAS, 1)]
    public void AGemIsThereOnlyWhileASeasonIsOpen(SpecialEventType season, int collected)
    {
        SpecialEventsController.Instance.Rehearse(season);
        // The gem lies on the course in both cases. Without a season its renderer is off and the
        // run passes it without collecting; with one, it is collected and then hidden.
        Show(new TestCourse(6, 1.5f, 2.5f, 4).Add(2, AddGem));
        var gem = World.FindAll<SpecialGemTrigger>().Single();
        Assert.Equal(season != SpecialEventType.NONE, gem.gemRenderer.IsEnabled);
        Play();
        Await(() => Level.CurrentTime > 3, "The gem");
        Assert.Equal((collected, collected == 1), (Level.SpecialGemsCollected, gem.IsCollected));
        Assert.False(gem.gemRenderer.IsEnabled);
    }

    /// <summary>
    /// A limit of 0 means no limit, so all 6 gems stay. A limit of 2 removes four, and 9 is more
    /// than there are.
    /// </summary>
    [Theory]
    [InlineData(0, 6)]
    [InlineData(2, 2)]
    [InlineData(9, 6)]
    public void AGroupKeepsAsManyAsItMay(int most, int left)
    {
        var group = new SceneObject("Gems");
        for (var i = 0; i < 6; i++) AddGem(new SceneObject("Gem", group));
        group.Add<SpecialGemsContainer>(container => container.MaxGems = most);
        World.Add(group);
        Assert.Equal(left, group.FindAll<SpecialGemTrigger>().Count);
    }

    /// <summary>
    /// The spent sum covers the gifts already opened: 20 after the first, 240 after six and 300
    /// after seven, so the seventh cost 60. Although 59 + 5 would reach the price of 60, that row
    /// still expects no affordable gift.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 20, 0, 0)]
    [InlineData(1, 100, 20, 2, 20)]
    [InlineData(6, 59, 60, 0, 240)]
    [InlineData(7, 2, 3, 0, 300)]
    public void GiftsCostWhatTheirRowSays(int opened, int gems, int price, int affordable, int spent)
    {
        var gifts = SpecialGiftController.Instance;
        gifts.openedGiftsCount = opened;
        SpecialGemsController.Instance.Rehearsal = (gems, 0);
        SpecialGemsController.Instance.Increase(5);
        Assert.Equal((price, affordable, spent), (gifts.specialGiftPrice, gifts.GiftsToOpen, gifts.spendGemsForActualGifts));
        Assert.Equal(opened >= 6, gifts.isReachedMaxGifts);
        Assert.False(gifts.isEventAvailable);
    }

    /// <summary>
    /// The look is a child object, so that turning it leaves the collider on the parent unmoved.
    /// One particle controller fills all three particle fields.
    /// </summary>
    internal static void AddGem(SceneObject place)
    {
        var look = new SceneObject("Look", place);
        var renderer = look.Add<MeshRenderer>(static mesh =>
            (mesh.Mesh, mesh.SharedMaterial) = (Mesh.Shape("Crystal 6"), Resources.Load<Material>("materials/Diamond")!));
        place.Add<BoxCollider>(static box => box.Size = new(2));
        place.Add<SpecialGemTrigger>(gem =>
        {
            gem.rotateTrans = look.Transform;
            gem.gemRenderer = renderer;
            gem.iddleParticles = gem.groundParticles = gem.claimParticles = place.Add<ParticlesController>();
        });
    }
}
