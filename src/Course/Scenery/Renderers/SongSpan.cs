namespace Segno.Game;

/// <summary>A part of a level that is visible only during a part of the song.</summary>
[ForLevels]
public sealed class SongSpan : Component
{
    private LevelBase? level;

    [Authored] public SceneObject part = null!;

    /// <summary>Start of the visible time, in seconds of level time. <see cref="to"/> is its end.</summary>
    [Authored] public float from = float.MinValue;
    [Authored] public float to = float.MaxValue;

    protected override void Awake()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnInited, RunPrepared);
    }

    // Do not change the part after the finish, when the song's clock returns to 0 while the line still runs.
    protected override void Update()
    {
        if (level.OrNull() is { IsPlaying: true, IsRunCompleted: false } song) Show(song.CurrentTime);
    }

    private void RunPrepared() => Show(level.OrNull()?.InitStartPosition.OrNull()?.SoundtrackTime ?? 0);

    private void Show(float time)
    {
        var isOn = time >= from && time < to;
        if (part.IsActive != isOn) part.IsActive = isOn;
    }
}
