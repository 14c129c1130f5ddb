/*
 * Plays each course in a single run and provokes up to four falls in it, each with a shield raised
 * just before. `falls` maps each moment to its condition. The loop steps the game, takes the first
 * condition that holds, removes it and stops the scripted player until the shield steers. After
 * each rescue, the score and the place of the line are checked, and the run must still reach 100
 * %.
 */
using Segno.Tools;

namespace Segno.Level.Tests;

/// <summary>Tests that a raised shield saves the run at several moments of each course.</summary>
public class ShieldTests : StoryTest
{
    // The player need not tap in this time before a jump, in seconds.
    private const float BeforeJump = 0.6f;

    public static TheoryData<string> Levels => [.. CoursesCommand.Levels];

    [Theory]
    [MemberData(nameof(Levels))]
    public void AFallEndsNothing(string name)
    {
        // At forks, the scripted player takes the second road.
        var level = LevelTour.Begin(name, () => Host.Step(), static player => player.Road = 1);
        var (line, player, shields) = (GameCharacter.Instance!, World.Find<ScriptedPlayer>()!, InstantRevivalController.Instance);
        // Is 0 if no jump comes after 12 s; `jump > 0` below then leaves this fall out. For a jump
        // at 20 s, the fall begins after 19.4 s.
        var jump = World.FindAll<PlayerJumpAnimator>().Select(static jump => jump.TriggerTime).Order().FirstOrDefault(static time => time > 12);
        var ride = 0.0;
        Dictionary<string, Func<bool>> falls = new()
        {
            ["before the first crown"] = () => level.CurrentTime > 4,
            ["at a leap"] = () => jump > 0 && level.CurrentTime > jump - BeforeJump,
            ["on a vehicle"] = () => line.IsCarried && (ride += Clock.FrameTime) > 1.5,
            ["late"] = () => level.LevelSoundtrackObject!.GetPercentForTime(level.CurrentTime) > 80,
        };
        while (State == GameState.GAMEPLAY)
        {
            Host.Step();
            // `ride` grows only when its condition is evaluated, so frames in which the shield
            // steers don't count. The key is null if no condition holds.
            if (level.IsRunCompleted || InstantRevivalController.IsSteering || falls.FirstOrDefault(static fall => fall.Value()).Key is not { } place) continue;
            falls.Remove(place);
            var what = $"{name}, {place}, {level.CurrentTime:0.0} s";
            shields.UseInstantRevive();
            player.IsEnabled = false;
            Assert.True(Host.RunUntil(static () => InstantRevivalController.IsSteering, 6), $"{what}: the line has not been saved");
            player.IsEnabled = true;
            var (crowns, diamonds) = (level.CurrentRunStarsCollected, level.CurrentDiamontsCollected);
            Host.RunFor(0.3);
            Assert.True(State == GameState.GAMEPLAY && level.CurrentRunStarsCollected >= crowns && level.CurrentDiamontsCollected >= diamonds, what);
            var (head, time) = (line.GetPosition, level.CurrentTime);
            // Ignores height, so that a line in mid-air still counts as on the path.
            Assert.True(TurnPath.FindAll(level).Min(path => Vector3.Distance(path.PlaceAt(time, head) with { Y = 0 }, head with { Y = 0 })) < 2, $"{what}: not on the path");
        }

        Assert.True(level.Percent == 100, $"{name}: the run ends at {level.CurrentTime:0.0} s with {level.Percent} %, when there was still to come: {string.Join(", ", falls.Keys)}");
    }
}
