namespace Segno.Game.Tests;

/// <summary>The marks on the corners of a course.</summary>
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
                mark.Transform.LocalPosition = course.PlaceAt(tap) - course.PlaceAt(0);
                mark.Get<HintTapField>()!.triggerTime = tap;
            }

            path.Add<GuideLineShift>(guide => guide.guideLine = path.Transform);
        }));
        var passed = new List<int>();
        GuideLineShift.Instance!.OnTimePassAnims += () => passed.Add(GuideLineShift.Instance!.GetIndex());
        Play();
        Host.RunFor(2);
        Assert.Equal("1110", Seen());
        Host.RunFor(2.5);
        Assert.Equal("1111", Seen());
        Await(GameState.GAME_OVER, 20);
        // That of the start is never waited for.
        Assert.Equal([1, 2, 3], passed);
    }

    private static string Seen() =>
        string.Concat(World.FindAll<HintTapField>().Select(static mark => mark.SceneObject.Get<SpriteRenderer>()!.IsEnabled ? 1 : 0));
}
