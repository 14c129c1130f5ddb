using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests the show that contains all scenery for level authors.</summary>
public class SceneryShowTests : GameTest
{
    // These objects move continuously or start in a random position, so they look different in each run.
    private static readonly string[] restless = ["Gyroscope", "Swarm", "Cairn", "Moth"];

    /// <summary>Level files can contain only components with [ForLevels], so all scenery needs this attribute.</summary>
    [Fact]
    public void LevelsMayUseAllOfIt()
    {
        // The clock and the camera belong to the show itself, so levels do not need them.
        var types = SceneryShow.Build().FindAll<Component>(includeInactive: true).Select(static part => part.GetType()).Distinct()
            .Except([typeof(SceneryClock), typeof(LookCamera)]);
        Assert.All(types, static type => Assert.True(type.IsDefined(typeof(ForLevelsAttribute), inherit: true), $"{type.Name} lacks [ForLevels]"));
    }

    [Fact]
    public void EachRunBeginsLikeTheFirst()
    {
        var show = World.Add(SceneryShow.Build());
        var clock = show.Get<SceneryClock>()!;
        Host.RunFor(1);
        var first = Look();
        Assert.True(Host.RunUntil(() => clock.Runs == 1, 240));
        Assert.NotEqual(first, Look());
        Host.RunFor(1);
        Assert.Equal(first, Look());

        // Returns the visible meshes with their positions and sizes.
        string[] Look() => [.. show.FindAll<MeshRenderer>()
            .Where(static part => part.IsEnabled && !restless.Any(part.SceneObject.Path.Contains))
            .Select(static part => $"{part.SceneObject.Path} {part.Bounds.Center:0.00} {part.Bounds.Size:0.00}")];
    }
}
