/*
 * Gathers the obstacles and triggers below its object once, then starts or restarts them as a
 * group. `StartObstacles` calls `RestartObstacles`, which calls `Init`, so each of them can be the
 * first call, even before `Start`. Inactive objects are gathered too, but an obstacle added after
 * the first `Init` is not picked up. Containers can also be sorted by the number in their object's
 * name.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Starts all obstacles and triggers below its object, and restarts the obstacles.</summary>
[ForLevels]
public class ObstacleContainer : Component, IComparable<ObstacleContainer>
{
    /// <summary>Raised when a part of a course has started.</summary>
    internal static Signal Started = new();

    /// <summary>
    /// Null until `Init` has run, which is how `Init` knows whether the search is still to be done.
    /// </summary>
    private List<Obstacle>? obstacles;
    private List<Trigger> triggers = [];

    [Authored] public bool DebugStartOnAwake;
    [Authored] public Diamont? endCheckpoint;

    public Vector3 EndPosition => endCheckpoint.OrNull()?.Transform.Position ?? Vector3.Zero;
    public bool ObstaclesStarted => SceneObject.IsActive;

    public void Init()
    {
        if (obstacles is not null) return;
        obstacles = SceneObject.FindAll<Obstacle>(includeInactive: true);
        triggers = SceneObject.FindAll<Trigger>(includeInactive: true);
        foreach (var obstacle in obstacles) obstacle.ParentController = this;
    }

    public void StartObstacles()
    {
        // Puts moved obstacles back first, so that a repeated start does not continue from where
        // the last run left them.
        RestartObstacles();
        foreach (var obstacle in obstacles!) Guard.Call(obstacle, static obstacle => obstacle.StartObstacle());
        // Triggers are enabled here only; a plain restart leaves them as they are.
        foreach (var trigger in triggers) trigger.Enabled = true;
    }

    public void RestartObstacles()
    {
        Init();
        foreach (var obstacle in obstacles!) Guard.Call(obstacle, static obstacle => obstacle.RestartObstacle());
    }

    /// <summary>Compares the names of the objects as numbers. Names that are not numbers come last, in alphabetical order.</summary>
    public int CompareTo(ObstacleContainer? other)
    {
        if (other == null) return 1;
        var isNumber = TryNumber(this, out var number);
        // Numeric order puts "2" before "10", which a text comparison would reverse.
        return (isNumber, TryNumber(other, out var otherNumber)) switch
        {
            (true, true) => number.CompareTo(otherNumber),
            (false, false) => string.CompareOrdinal(SceneObject.Name, other.SceneObject.Name),
            _ => isNumber ? -1 : 1,
        };
    }

    protected override void Awake() => SceneObject.HasSeparateParts = true;

    protected override void Start()
    {
        Init();
        Started.Raise();
        if (DebugStartOnAwake) StartObstacles();
    }

    private static bool TryNumber(ObstacleContainer container, out int number) =>
        int.TryParse(container.SceneObject.Name, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
