using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Every piece of scenery that authors can place, through a whole song.</summary>
public class SceneryShowTests : GameTest
{
    // They turn on and on, whoever runs.
    private static readonly string[] restless = ["Gyroscope", "Swarm", "Cairn", "Moth"];

    /// <summary>Whoever is forgotten here is refused in a level file.</summary>
    [Fact]
    public void LevelsMayUseAllOfIt()
    {
        // Clock and view are the show's own.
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

        // What is seen, and where.
        string[] Look() => [.. show.FindAll<MeshRenderer>()
            .Where(static part => part.IsEnabled && !restless.Any(part.SceneObject.Path.Contains))
            .Select(static part => $"{part.SceneObject.Path} {part.Bounds.Center:0.00} {part.Bounds.Size:0.00}")];
    }
}
