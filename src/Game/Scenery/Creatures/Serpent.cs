namespace Segno.Game;

/// <summary>
/// A long body that glides along its ways by the song's time. Its pieces, the head first, always keep their distance from each other; between two ways it is
/// not there.
/// </summary>
[ForLevels]
public sealed class Serpent : Component
{
    private LevelBase? level;
    private float lastTime;

    /// <summary>In their order.</summary>
    [Authored] public List<SerpentWay> ways = [];

    /// <summary>From one piece to the next.</summary>
    [Authored] public float apart = 1;

    protected override void Start()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        Listen(LevelBase.LevelStarted, _ => lastTime = 0);
    }

    protected override void LateUpdate()
    {
        if (level == null) return;
        // At the end of a run its clock goes back before the picture is gone.
        if (!(level.IsPlaying || level.IsRunCompleted) || level.CurrentTime > lastTime) lastTime = level.CurrentTime;
        var way = FindWay();
        var pieces = SceneObject.Children;
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            piece.IsActive = way != null;
            if (way == null) continue;
            var (place, rotation) = way.At(lastTime, i * apart);
            piece.Transform.SetPose(way.Transform.ToWorld(place), way.Transform.Rotation * rotation);
        }
    }

    // Runs in every frame: a search with a lambda would allocate.
    private SerpentWay? FindWay()
    {
        foreach (var way in ways)
            if (way.Covers(lastTime)) return way;
        return null;
    }
}
