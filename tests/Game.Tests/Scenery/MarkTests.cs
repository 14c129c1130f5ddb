/*
 * Checks props whose look depends on the player's progress: a percent text, chalk dots, objects
 * for a perfect level, percent marks, objects of one level and items of one skin. Most tests show
 * a short course first, then raise the same events that the game uses, such as taps, a loaded
 * level or a chosen skin, and read the text, particle count, material or active flag. Props often
 * need something that is there before them, such as the level, the stage or the carousel, so the
 * order of the set-up matters.
 */
using static Segno.Game.LineCustomizationNames;

namespace Segno.Game.Tests;

/// <summary>Tests scenery that shows facts about the player: the last distance, the positions of the taps, and the skin.</summary>
public class MarkTests : RunTest
{
    [Fact]
    public void ASignShowsHowFarTheLastRunCameAndChalkWhereItTurned()
    {
        Show(new TestCourse(9, 2, 3, 4));
        var sign = World.Add(new SceneObject("Sign")).Add<TextMesh>();
        sign.SceneObject.Add<PercentBestShow>();
        // The system emits nothing by itself, and a dot lives for 60 s, longer than the test. The
        // count therefore changes only through the script and never falls.
        var chalk = new SceneObject("Chalk").Add<ParticleSystem>(static dots =>
        {
            dots.PlaysOnAwake = false;
            dots.RateOverTime = 0;
            dots.StartLifetime = new(60, 60);
        });
        chalk.SceneObject.Add<TapReaggeEffectScript>();
        World.Add(new SceneObject("Eye") { Tag = "MainCamera" }).Add<Camera>();
        World.Add(chalk.SceneObject);
        Host.Step();
        Assert.Equal("", sign.Text);
        // A tap before the run leaves no dot.
        Level.OnInputRecived.Raise(0);
        Assert.Equal(0, chalk.ParticleCount);
        Play();
        Assert.True(Host.RunUntil(() => Level.CurrentTime > 3.5f, 6));
        // At 3.5 s the turns at 2 and 3 s are over and the one at 4 s is still to come.
        Assert.Equal(2, chalk.ParticleCount);

        // Without the player nobody taps at 4 s, so the run ends early and the sign gets a
        // percentage.
        Player.IsEnabled = false;
        Await(GameState.GAME_OVER);
        Assert.Equal($"{Level.PercentInfo.ActualPercent}%", sign.Text);
        Level.OnInputRecived.Raise(0);
        Assert.Equal(2, chalk.ParticleCount);
    }

    [Fact]
    public void APerfectLevelShowsItsOtherSide()
    {
        Show(new TestCourse(3, 1.5f));
        var (usual, perfect) = (World.Add(new SceneObject("Usual")), World.Add(new SceneObject("Perfect")));
        // Inactive, so the component does nothing by itself until its fields are set and the
        // holder is activated below.
        var holder = World.Add(new SceneObject("Holder") { IsActive = false });
        var change = holder.Add<PerfectObjectChanger>(change => (change.normalObject, change.perfectObject) = (usual, perfect));
        // Without a level, both objects keep their state.
        change.RefreshObjects(null);
        Assert.Equal((true, true), (usual.IsActive, perfect.IsActive));
        change.RefreshObjects(Level);
        Assert.Equal((true, false), (usual.IsActive, perfect.IsActive));

        PlayerDataStore.Instance.SetBool($"PerfectReached_{Level.DataName}_", true);
        change.refreshAutomaticaly = true;
        // Activation alone refreshes the objects now, and the stored flag brings out the perfect
        // one.
        holder.IsActive = true;
        Assert.Equal((false, true), (usual.IsActive, perfect.IsActive));
        // For the current run the stored flag does not count. This level has not been played here,
        // so the usual object returns.
        change.refreshForCurrentRun = true;
        change.RefreshObjects(Level);
        Assert.Equal((true, false), (usual.IsActive, perfect.IsActive));
    }

    [Fact]
    public void PercentMarksShareTheMaterialOfTheirTenth()
    {
        var stage = new SceneObject("Stage");
        // The stage has to be in the world before the marks, because it brings the controller that
        // holds the shared materials.
        StageObjects.Build(stage);
        World.Add(stage);
        // One mark has a mesh, one a text and one no renderer at all. The last one only has to get
        // through its start without an exception.
        SceneObject[] marks = [.. new[] { new SceneObject("Model").Dress("Cube", new(Shaders.Diffuse)),
            new SceneObject("Letters").Add<TextMesh>().SceneObject, new("Nothing") }
            .Select(static mark => World.Add(mark))];
        foreach (var mark in marks) mark.Add<PercentRegisterHelper>(static mark => mark.PercentType = PercentRegisterHelper.Percent.Forty);
        Host.Step();
        // The materials are in order of the tenths, counted from 0: ten percent has index 0, so
        // forty has index 3.
        Assert.All(marks[..2], static mark => Assert.Same(PercentMaterialsController.INSTANCE!.Materials[3], mark.Get<Renderer>()!.SharedMaterial));
    }

    [Fact]
    public void AnObjectOfALevelIsThereWithItsLevelOnly()
    {
        var carousel = World.Add(new SceneObject("Carousel")).Add<LevelsButtonsController>();
        Show(new TestCourse(9, 2));
        var own = World.Add(new SceneObject("Own"));
        own.Add<LevelUI>(static own => own.LevelName = LevelInAppName.Intro);
        Host.Step();
        // The object hides itself although its level is already shown; only the carousel's event
        // brings it out.
        Assert.False(own.IsActive);
        carousel.OnLevelLoaded.Raise(Level);
        Assert.True(own.IsActive);
        Game.ChangeState(GameState.MENU);
        Host.Step();
        Assert.False(own.IsActive);
        // The same level now carries another name, so the object no longer belongs to it.
        Level.UnlockINAPPName = LevelInAppName.Piano;
        carousel.OnLevelLoaded.Raise(Level);
        Assert.False(own.IsActive);
    }

    [Fact]
    public void ASkinChoosesWhatTheCourseShowsUntilTheNextRun()
    {
        Show(new TestCourse(9, 2, 4).AddCrown(3));
        var skins = LineCustomizationController.Instance!;
        var items = Enumerable.Range(0, 3).Select(static _ => World.Add(new SceneObject("Item") { IsActive = false })).ToArray();
        // The empty last entry must be passed over whenever the choice changes.
        var chosen = World.Add(new SceneObject("Choice")).Add<OnLineChanageItem>(choice => choice.items = [.. items, null]);
        var changes = 0;
        chosen.changeEvent += () => changes++;
        Host.Step();
        // `Line` needs its class name here, because the bare word means the line of the run.
        // Another skin changes nothing, and a number beyond the list, such as 9, hides all items.
        foreach (var (skin, number, expected) in new[] { (Jester, 1, ".#."),
            (LineCustomizationNames.Line, 0, ".#."), (Jester, 2, "..#"), (Jester, 9, "..."), (Jester, 0, "#..") })
        {
            skins.OnLineChanageItem.Raise(skin, number);
            Assert.Equal(expected, Seen());
        }

        chosen.Activity = false;
        skins.OnLineChanageItem.Raise(Jester, 1);
        // Four events: the numbers 1, 2, 9 and 0 of the Jester. Neither the other skin nor the
        // call made while inactive counts.
        Assert.Equal(("#..", 4), (Seen(), changes));

        Play();
        Assert.True(Host.RunUntil(() => Level.SavePoints!.rescuePoint != null, 9));
        Level.SavePoints!.StartFromLastCheckpoint(0.1f);
        Host.RunFor(0.5);
        // Going on from the crown at 3 s keeps the chosen item.
        Assert.Equal("#..", Seen());
        Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        Host.Step();

        string Seen() => string.Concat(items.Select(static item => item.IsActive ? '#' : '.'));
    }
}
