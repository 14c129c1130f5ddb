/*
 * Builds a course with a hint mark at each tap time and checks when marks become visible, when
 * they count as passed and when the mounds beside them rise. GuideLineShift follows the marks and
 * signals each one it passes, and TurnAnims moves one mound per tap. The settings object is added
 * before the course in both tests.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the marks that show the player where to tap.</summary>
public class HintPathTests : RunTest
{
    private static readonly float[] taps = [1.5f, 3, 5, 9];

    [Fact]
    public void MarksComeIntoViewInTimeAndEachIsPassedOnce()
    {
        World.Add(new("Hints")).Add<HintPathSettingController>();
        var course = new TestCourse(12, taps);
        Show(course.Add(0, path =>
        {
            foreach (var tap in taps)
            {
                var mark = World.Build("Course/HintMark")!;
                mark.SetParent(path, keepWorldPose: false);
                // The path part sits at time 0 of the course, so the place of that time is
                // subtracted to get a local position.
                mark.Transform.LocalPosition = course.PlaceAt(tap) - course.PlaceAt(0);
                mark.Get<HintTapField>()!.triggerTime = tap;
            }

            path.Add<GuideLineShift>(guide => guide.guideLine = path.Transform);
        }));
        var passed = new List<int>();
        // The index is read inside the handler, because it goes on changing during the run.
        GuideLineShift.Instance!.OnTimePassAnims += () => passed.Add(GuideLineShift.Instance!.GetIndex());
        Play();
        Host.RunFor(2);
        // At 2 s the mark at 5 s is visible but the one at 9 s is not. At 4.5 s the last mark is
        // visible as well, 4.5 s ahead of its tap.
        Assert.Equal("1110", Seen());
        Host.RunFor(2.5);
        Assert.Equal("1111", Seen());
        Await(GameState.GAME_OVER, 20);
        // The mark at the start of the course never counts.
        Assert.Equal([1, 2, 3], passed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MoundsRiseAtTheirMarksInEachRun(bool hasGuideFirst)
    {
        World.Add(new("Hints")).Add<HintPathSettingController>();
        var course = new TestCourse(12, taps);
        Show(course.Add(0, path =>
        {
            foreach (var tap in taps)
            {
                var mark = World.Build("Course/HintMark")!;
                mark.SetParent(path, keepWorldPose: false);
                mark.Transform.LocalPosition = course.PlaceAt(tap) - course.PlaceAt(0);
                mark.Get<HintTapField>()!.triggerTime = tap;
            }

            // The two components are added in either order, because the mounds must work whichever
            // of them comes first.
            if (hasGuideFirst) path.Add<GuideLineShift>(guide => guide.guideLine = path.Transform);
            path.Add<TurnAnims>(turns => turns.snowAnim = [.. taps.Select(_ => path.Part("Mound", default).Add<Animator>())]);
            if (!hasGuideFirst) path.Add<GuideLineShift>(guide => guide.guideLine = path.Transform);
        }));
        for (var run = 0; run < 2; run++)
        {
            Assert.Equal([0, 0, -0.15f, -0.15f], Heights());
            Play();
            Host.RunFor(7.5);
            // At 7.5 s the tap at 5 s is past and its mound is up, while the mound for 9 s is
            // still down.
            Assert.Equal([0, 0, 0, -0.15f], Heights());
            Level.StopLevel();
            // The reset has to lower the third mound again, which the first check of the second
            // run shows.
            Level.Reset();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
        }

        static IEnumerable<float> Heights() => World.Find<TurnAnims>()!.snowAnim.Select(static mound => mound!.Transform.LocalPosition.Y);
    }

    /// <summary>
    /// Gives one digit per mark, 1 if its sprite is drawn and 0 if not.
    /// </summary>
    private static string Seen() =>
        string.Concat(World.FindAll<HintTapField>().Select(static mark => mark.SceneObject.Get<SpriteRenderer>()!.IsEnabled ? 1 : 0));
}
