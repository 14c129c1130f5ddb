namespace Segno.Game;

/// <summary>
/// A long body that glides along its paths, driven by the level time. The pieces keep a constant distance along the path; the first piece is the head.
/// Between two paths the serpent is hidden.
/// </summary>
[ForLevels]
public sealed class Serpent : Component
{
    private LevelBase? level;
    private float lastTime;

    /// <summary>The paths, one for each appearance.</summary>
    [Authored] public List<SerpentWay> ways = [];

    /// <summary>Distance between two neighbouring pieces along the path, in units.</summary>
    [Authored] public float apart = 1;

    protected override void Start()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        Listen(LevelBase.LevelStarted, _ => lastTime = 0);
        Listen(LevelBase.LevelResetedEvent, _ => lastTime = 0);
    }

    protected override void LateUpdate()
    {
        if (level == null) return;
        // After a run, the level's clock returns to 0 while the serpent is still visible, so the last time is kept until the next reset.
        if (level.CurrentTime > lastTime) lastTime = level.CurrentTime;
        var way = FindWay();
        var pieces = SceneObject.Children;
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (way == null)
            {
                piece.IsActive = false;
                continue;
            }

            var (place, rotation) = way.At(lastTime, i * apart);
            var position = way.Transform.ToWorld(place);
            piece.IsActive = position.Y >= way.lowest;
            if (piece.IsActive) piece.Transform.SetPose(position, way.Transform.Rotation * rotation);
        }
    }

    // Returns the path on which the serpent is now; null if it is hidden. A search with a lambda would allocate memory in every frame.
    private SerpentWay? FindWay()
    {
        foreach (var way in ways)
            if (way.Covers(lastTime)) return way;
        return null;
    }
}
