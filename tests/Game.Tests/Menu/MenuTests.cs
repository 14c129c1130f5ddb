/*
 * Drives the menu with keys, wheel and pointer and checks which level is focused and which state
 * follows. The constructor brings the game to the menu of a second start, and the helpers at the
 * end choose a level and check its place on the screen. Tests that start a level go on to the
 * pillars, where the player waits before a run. Waiting times matter throughout, because
 * scrolling, fading and the pillars take time.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests the menu from the second start of the game on.</summary>
public class MenuTests : GameTest
{
    /// <summary>
    /// The first start leads into the tutorial, so the game is started once and then restarted to
    /// reach the menu.
    /// </summary>
    public MenuTests()
    {
        SegnoGame.Start();
        Await(TUTORIAL, 20);
        OpenMenu();
    }

    private static string Focused => LevelsButtonsController.Instance!.CurrentFocusedLevel!.Name;

    [Fact]
    public void EveryWayToScrollFocusesTheSameLevel()
    {
        Focus(Entry(0));
        Host.PressKey(Key.Right);
        AssertFocusedSoon(Entry(1));
        // Puts the pointer over the list before the wheel turns.
        Host.MoveTo(new(360, 700));
        Host.TurnWheel(new(0, -1));
        AssertFocusedSoon(Entry(2));
        Host.Press(new(200, 700));
        // Drags 400 pixels to the right in steps of 40, with a step of the game after each move,
        // which leads back by one level.
        for (var x = 200; x <= 600; x += 40)
        {
            Host.MoveTo(new(x, 700));
            Host.Step();
        }

        // The pointer rests before the release, so the list is not let go in the middle of a
        // movement.
        Host.Step(10);
        Host.Release();
        AssertFocusedSoon(Entry(1));

        // Presses the neighbouring level, which is partly visible at the edge of the screen.
        Host.Press(new(8, 700));
        Host.Release();
        AssertFocusedSoon(Entry(0));

        // The focused level must survive a restart.
        OpenMenu();
        Assert.Equal(Entry(0), Focused);
    }

    [Fact]
    public void BehindTheLastLevelTheKeysLeadNowhere()
    {
        Focus(MainPanel.Instance!.levelButtonContainer.FindAll<LevelPreviewButton>()[^1].Level!.Name);
        Host.PressKey(Key.Right);
        Host.Step(3);
        // The selection must stay on the last level rather than move to something else in the
        // menu.
        Assert.Same(MainPanel.Instance.CurrentLevelButton!.SceneObject, InterfaceInput.Selected);
    }

    [Fact]
    public void AModelMovesAtEachTapOfThePartThatTheMenuPlays()
    {
        var level = LevelsButtonsController.Instance!.GetLevel(LevelInAppName.China)!;
        LevelUnlockController.Instance.UnlockLevel(level);
        Focus(level.Name);
        var song = level.LevelSoundtrackObject!;
        List<float> moves = [];
        var taps = World.FindAll<LevelTimeAnimHelper>().Find(helper => helper.activeLevel == level.LevelInAppName)!;
        taps.actionEvent.Add(() => moves.Add(song.MenuMusicTime));
        // Waits until shortly before the end of the part and then clears the list, so that the
        // next recording covers one whole pass from its first tap on.
        Await(() => song.MenuMusicTime > song.MenuEndTime - 0.2f, "The end of the part", 40);
        moves.Clear();
        Host.RunFor(song.MenuEndTime - song.MenuStartTime);
        var times = LineCustomizationController.LevelClickTimes(level.LevelInAppName, false)!;
        // Up to two taps may be missing, but just at the end: a tap missing earlier would shift
        // the pairs compared below and fail there.
        Assert.InRange(moves.Count, times.Length - 2, times.Length);
        Assert.All(moves.Zip(times), static pair => Assert.Equal(pair.Second, pair.First, 0.05f));
    }

    [Fact]
    public void AHiddenLevelTakesNoPlace()
    {
        Focus(Entry(0));
        LevelsController.INSTANCE.Levels[1].PermanentHide = true;
        // The list has to be rebuilt before the hidden level gives up its place.
        MainPanel.Instance!.RefreshMenuSlider();
        Host.PressKey(Key.Right);
        AssertFocusedSoon(Entry(2));
    }

    [Fact]
    public void EnterStartsTheFocusedLevelAndBackLeadsHome()
    {
        Focus("Spring");
        Host.PressKey(Key.Enter);
        Assert.True(Host.RunUntil(() => State == LEVEL_PICK && !FadeAnimator.Instance!.IsShowed, 10));
        Assert.Equal("Spring", LevelsController.INSTANCE.CurrentLevel!.Name);
        Assert.False(MainPanel.Instance!.UiAnim.IsShowed);

        // The pillars stay up until the player taps, with the chosen skin on top. Meanwhile, the song plays.
        var (pillars, song) = (StartAnimation.Instance!, LevelsController.INSTANCE.CurrentLevel.LevelSoundtrackObject!);
        Host.RunFor(5);
        // isShowed is false while the pillars are up and the player cannot start yet.
        Assert.Equal((false, true), (pillars.isShowed, song.IsPlayingMenuMusic));
        Assert.Contains(pillars.HeadContainer!.SceneObject.FindAll<MeshRenderer>(), static part => part.IsEnabled);

        // The first press lowers the pillars. A second press has no effect before they are down.
        Host.PressKey(Key.Space);
        Host.Step(5);
        Host.PressKey(Key.Space);
        // Had the second press counted, the state would have changed from LEVEL_PICK by the check
        // below.
        Assert.True(Host.RunUntil(() => pillars.canStartLevel, 0.6));
        Host.RunFor(1);
        Assert.Equal((LEVEL_PICK, false), (State, song.IsPlayingMenuMusic));

        // The back key raises the pillars again. A second press leads to the menu.
        Host.PressKey(Key.Escape);
        Assert.True(Host.RunUntil(() => !pillars.isShowed && ResurrectionPointsModel.ButtonsEnabled, 1));
        Host.RunFor(1);
        Assert.Equal((LEVEL_PICK, true), (State, song.IsPlayingMenuMusic));
        Host.PressKey(Key.Escape);
        Await(MENU, 5);
        Host.RunFor(1);
        Assert.Equal("Spring", Focused);
    }

    [Fact]
    public void ALevelThatStartsKeepsItsFocus()
    {
        Focus("Spring");
        Host.PressKey(Key.Enter);
        // Lets the start get under way, so that the change of focus below comes in the middle of
        // it.
        Host.Step(10);
        // The pages of some events focus their own level when they open.
        Focus("Piano");
        Await(LEVEL_PICK, 10);
        // Both the loaded level and the menu's focus must be Spring, despite the later request for
        // Piano.
        Assert.Equal(("Spring", "Spring"), (LevelsController.INSTANCE.CurrentLevel!.Name, Focused));
    }

    [Fact]
    public void TheBackKeyClosesTheLoadingPageAndNothingBelow()
    {
        LoadingPage.Instance!.Show();
        Host.Step(2);
        // The first press closes the loading page and leaves the menu as it is; the second one
        // reaches the menu and asks whether to exit.
        foreach (var state in new[] { MENU, EXIT_GAME })
        {
            Host.PressKey(Key.Escape);
            Host.Step(2);
            Assert.Equal((state, false), (State, LoadingPage.Instance.isLoadingOpening));
        }
    }

    /// <summary>
    /// A fifth is 20 percent, so 19 stores nothing and 20 stores a 1.
    /// </summary>
    [Theory]
    [InlineData(19, 0)]
    [InlineData(20, 1)]
    public void GoingBackFromTheStartRemembersALevelThatIsAFifthDone(int percent, int remembered)
    {
        ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);
        Controller.Instance!.dontShowLevelBoxPopUp = true;
        Focus("Piano");
        Host.PressKey(Key.Enter);
        Assert.True(Host.RunUntil(() => State == LEVEL_PICK && !FadeAnimator.Instance!.IsShowed, 10));
        var level = LevelsController.INSTANCE.CurrentLevel!;
        // Writes the result under the level's own key and has it loaded again, which spares the
        // test a real run.
        PlayerDataStore.Instance.SetInt($"{level.DataName}percent{level.DataRemixSuffix}", percent);
        level.PercentInfo.LoadPercent();
        Host.PressKey(Key.Space);
        Assert.True(Host.RunUntil(() => level.CanStart, 1));
        // The pillars are down by now, so this press raises them and stays in LEVEL_PICK; that
        // step is what stores the mark.
        Host.PressKey(Key.Escape);
        Host.Step(2);
        Assert.Equal((LEVEL_PICK, remembered), (State, Preferences.GetInt("SavePoint_1_Key_Piano", 0)));
    }

    /// <summary>
    /// The first entry of the list is skipped, so these are the entries at 1 to 5.
    /// </summary>
    [Fact]
    public void TheFirstFiveLevelsShowTheWayForFree() =>
        Assert.Equal(LevelsController.INSTANCE.Levels.Skip(1).Take(5).Select(static level => level.LevelInAppName),
            HintPathSettingController.Instance!.HaveHintDefaultLevel);

    [Fact]
    public void WithoutEnergyTheWayLeadsToMore()
    {
        EnergyController.Instance!.Energy = 0;
        Focus("Piano");
        Host.PressKey(Key.Enter);
        Host.Step(2);
        Assert.Equal(GET_CUBES, State);
    }

    [Fact]
    public void TheEnergyCounterOpensItsPageAlsoOverAQuestion()
    {
        // The question has to stay open below the energy page, since the back key must return to
        // it.
        MessageBox.Instance.Show("Really?", null);
        Host.RunFor(1);
        Host.Click(World.Find<EnergyButton>()!.SceneObject);
        Await(GET_CUBES, 1);
        Host.RunFor(1);
        Host.PressKey(Key.Escape);
        Await(QUESTION_POP_UP, 1);
    }

    [Fact]
    public void ALevelThatFadesItsPictureBringsTheCoverAlong()
    {
        // Park comes twice to show that the cover goes away with Spring and also returns.
        foreach (var (name, fades) in new[] { ("Park", true), ("Spring", false), ("Park", true) })
        {
            Focus(name);
            Host.RunFor(1);
            Assert.Equal((name, MENU, fades), (Focused, State, Game.HasPanel(GAMEFADEANI)));
        }
    }

    private static string Entry(int place) => LevelsController.INSTANCE.Levels[place].Name;

    private static void Focus(string name)
    {
        var level = LevelsController.INSTANCE.Levels.First(level => level.Name == name);
        MainPanel.Instance!.ShowLevel(level.LevelInAppName, true);
    }

    /// <summary>
    /// Waits for the scrolling to end, then compares the focus, the current button and its
    /// position, which could disagree.
    /// </summary>
    private void AssertFocusedSoon(string name)
    {
        Host.RunFor(1.5);
        Assert.Equal(name, Focused);
        Assert.Equal(name, MainPanel.Instance!.CurrentLevelButton!.Level!.Name);
        // The focused button is in the middle of the screen. The tolerance is a thousandth of the list's length.
        Assert.Equal(360, MainPanel.Instance.CurrentLevelButton.SceneObject.RectTransform.FromScreen(default).X * -2 / 3,
            0.6f * LevelsController.INSTANCE.Levels.Count);
    }

    private void OpenMenu()
    {
        Restart();
        SegnoGame.Start();
        // Must come before the menu opens, where the song of the day would otherwise take the
        // focus.
        SwitchOffSongOfTheDay();
        Await(MENU);
        Host.RunFor(3);
    }
}
