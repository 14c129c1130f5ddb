/*
 * Checks the medals that are earned by perfect runs, from the progress counters to the claim in
 * the medal list and the reward popup. OpenMenu brings a new player to the menu, and PlayPerfectly
 * marks levels as perfect through the controller without playing them. The tests then read the
 * controller's counts or walk through the panels as a player would. The reward tests also depend
 * on the coins and hearts controllers, which hold what was paid.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>Tests the medals for perfect runs. The reward of each medal is paid once.</summary>
public class MedalTests : StoryTest
{
    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    /// <summary>
    /// Looks for the dot at each call, so the answer follows the current screen.
    /// </summary>
    private static bool IsTabMarked => AchievementRedDot.Instance!.SceneObject.Find<RedDot>() != null;

    [Fact]
    public void AFinishedMedalCallsThePlayerAndPaysOnce()
    {
        OpenMenu();
        Assert.False(Medals.HasMedalToClaim());
        Assert.True(IsTabMarked, "Nobody has been at the medals yet.");
        PlayPerfectly(Beginning, Spring);
        // Two of the three levels of this medal are done, so it cannot be claimed yet.
        Assert.Equal((3, 2), Progress(MedalType.SeasonMedal));
        PlayPerfectly(Piano);
        Assert.True(Medals.CanClaim(MedalType.PianoMedal));

        Click("Medals");
        Await(GameState.MATCH);
        // Visiting the page removes the mark, although the piano medal is still unclaimed.
        Assert.False(IsTabMarked);
        // The guide covers the page in two steps and has to be clicked away before the list can be
        // used.
        Click("guide tips3");
        Click("guide tips3");
        Host.RunFor(0.5);
        // No medal was highlighted when the list opened, so the list is at its top.
        Assert.Equal(1, Game.GetPanel(GameState.MATCH)!.Find<ScrollView>()!.NormalizedPosition.Y);
        Host.Click(Game.GetPanel<AchievementPanel>(GameState.MATCH)!.GetItem(MedalType.PianoMedal)!.SceneObject.Child("Check")!);
        Await(GameState.ACHIEVEMENT_REWARD);
        Host.RunFor(0.5);
        var popup = Game.GetPanel<AchievementReward>(GameState.ACHIEVEMENT_REWARD)!;
        popup.OnGetReward();
        // Read before GiveReward is called directly, so it shows that the popup's own button
        // already started the infinite hearts.
        var end = HeartsController.Instance.IsInfiniteMode;
        popup.GiveReward(2);
        Assert.True(end);
        // The direct call must neither leave the page nor change the count: one medal is complete
        // and none is left to claim.
        Assert.Equal((GameState.MATCH, 1, false), (State, Medals.CountCompletedMedals(), Medals.HasMedalToClaim()));
        Host.RunFor(2);
        var page = Game.GetPanel<AchievementPanel>(GameState.MATCH)!;
        Assert.False(page.GetItem(MedalType.PianoMedal)!.SceneObject.IsActive);
        Assert.Same(Resources.Load<Material>("Materials/LightLogo"), page.GetIcon(MedalType.PianoMedal)!.SceneObject.Child("Medal")!.Get<Image>()!.Material);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyTheSongsThatAreDoneHaveColours(bool hasSecondMedal)
    {
        // The song does not count for the other medal. The last medal that the table marks for this page decides.
        var other = LocalModelManager.Instance.LevelAchievement_LevelAchievement.GetBeanById((int)MedalType.SeasonMedal)!;
        // Marks the season medal for this page as well, through reflection on the loaded row.
        if (hasSecondMedal) typeof(LevelAchievement_LevelAchievement).GetProperty(nameof(other.OpenMainAchievement))!.SetValue(other, 1);
        OpenMenu();
        PlayPerfectly(Piano);
        Game.ChangeState(GameState.LEVELACHIEVEMENT_PANEL);
        Host.RunFor(1);
        var tiles = Game.GetPanel(GameState.LEVELACHIEVEMENT_PANEL)!.FindAll<Tile>();
        Assert.Equal(4, tiles.Count);
        // The piano song is the only perfect one, so exactly one of the four tiles may have
        // colours.
        Assert.Equal(LevelsController.INSTANCE.Level(Piano)!.Title, Assert.Single(tiles, IsColoured).Caption.Content);

        // A part is coloured when its strongest and weakest channels differ by more than 0.1. Grey
        // at 0.5, 0.5, 0.5 has a difference of 0, while 0.9, 0.4, 0.2 has 0.7. A part without its
        // own colour is judged by its shared material.
        static bool IsColoured(Tile tile) => tile.Picture.FindAll<MeshRenderer>().Exists(static part =>
            (part.OwnColor ?? part.SharedMaterial.Color) is var color
            && Math.Max(color.R, Math.Max(color.G, color.B)) - Math.Min(color.R, Math.Min(color.G, color.B)) > 0.1f);
    }

    [Fact]
    public void EachCallGivesTheRewardOfTheSongsAgain()
    {
        OpenMenu();
        // Tuples are evaluated from left to right, so the coins are read after the grant. The
        // second call returns false but still adds 1000.
        Assert.Equal((true, 500), (Medals.GrantMedalSkinReward(), CoinsController.Instance.Coins));
        Assert.Equal((false, 1500), (Medals.GrantMedalSkinReward(), CoinsController.Instance.Coins));
    }

    [Fact]
    public void TheJestersMedalCountsHisSevenWays()
    {
        OpenMenu();
        // The repeated 2 counts once, and 0 and 8 lie outside the seven ways, which leaves 1, 2
        // and 5.
        foreach (var number in (int[])[1, 2, 2, 5, 0, 8]) Medals.SetClownNumber(number, true);
        Assert.Equal((7, 3), Progress(MedalType.SkinClown));
        Medals.SetClownNumber(5, false);
        // Number n is stored in bit n - 1. Ways 1 and 2 give 1 + 2 = 3, and taking 5 away has
        // cleared its 16.
        Assert.Equal((7, 2, 3), (Progress(MedalType.SkinClown).Total, Progress(MedalType.SkinClown).Done, Medals.GetClownMask()));
    }

    private static (int Total, int Done) Progress(MedalType medal)
    {
        Medals.GetMedalProgress(medal, out var total, out var done);
        return (total, done);
    }

    private static void PlayPerfectly(params ReadOnlySpan<LevelInAppName> levels)
    {
        foreach (var level in levels) Medals.SetLevelPerfect(level, true);
    }

    /// <summary>
    /// A new player arrives in the tutorial first, and the two clicks lead from there to the menu.
    /// </summary>
    private void OpenMenu()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(GameState.MENU, 20);
    }
}
