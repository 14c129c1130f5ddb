/*
 * Starts the game, unlocks a level and builds a banner by hand, then follows it from its first
 * showing through a click to its second showing, when it has nothing left to announce.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the banner for a level that was just unlocked.</summary>
public class NewLevelUnlockedBannerTests : GameTest
{
    [Fact]
    public void ItLeadsToTheLevelAndThenMakesRoom()
    {
        NewGameController.Instance.UseNewGameController = false;
        SegnoGame.Start();
        Await(GameState.MENU);
        var level = LevelsController.INSTANCE.Levels.First(static level => !LevelUnlockController.Instance.IsUnlocked(level));
        // Must happen before the banner joins the world, because the banner already shows the
        // level right after World.Add.
        LevelUnlockController.Instance.UnlockLevel(level);
        var root = SceneObject.Rect("Banner");
        var buttons = root.AddNode("Buttons").RectTransform;
        var banner = root.Add<NewLevelUnlockedBanner>(made => (made.Content, made.ButtonsParent) = (root.AddNode("Content"), buttons));
        banner.LevelNameText = banner.Content.Add<Text>();
        World.Add(root);

        Assert.Equal(("New level: " + level.Title, 0f), (banner.LevelNameText.Content, buttons.AnchoredPosition.Y));
        banner.BannerClicked();
        Assert.Same(level, LevelsButtonsController.Instance!.CurrentFocusedLevel);

        // Switching the object off and on shows the banner a second time. Its content is now
        // hidden and the buttons stand at 200 instead of 0.
        root.IsActive = false;
        root.IsActive = true;
        Assert.Equal((false, 200f), (banner.Content.IsActive, buttons.AnchoredPosition.Y));
    }
}
