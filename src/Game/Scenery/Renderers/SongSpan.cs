namespace Segno.Game;

/// <summary>A part of a level that is there only for a while of the song. Where a run has ended it stays as it was until the next one is prepared.</summary>
[ForLevels]
public sealed class SongSpan : Component
{
    private LevelBase? level;

    [Authored] public SceneObject part = null!;

    /// <summary>Level times.</summary>
    [Authored] public float from = float.MinValue;
    [Authored] public float to = float.MaxValue;

    protected override void Awake()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnInited, RunPrepared);
    }

    // Behind the finish the song fades, and its clock goes back to 0 while the line still runs.
    protected override void Update()
    {
        if (level.OrNone() is { IsPlaying: true, IsRunCompleted: false } song) Show(song.CurrentTime);
    }

    private void RunPrepared() => Show(level.OrNone()?.InitStartPosition.OrNone()?.SoundtrackTime ?? 0);

    private void Show(float time)
    {
        var isOn = time >= from && time < to;
        if (part.IsActive != isOn) part.IsActive = isOn;
    }
}
