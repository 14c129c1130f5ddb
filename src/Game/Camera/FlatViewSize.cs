namespace Segno.Game;

/// <summary>How much of its level a flat picture shows at each moment of the song.</summary>
[ForLevels]
public sealed class FlatViewSize : Component
{
    private LevelBase? level;

    [Authored] public TimeCameraModeChange view = null!;

    /// <summary>When each change begins, how long it takes, and half the height of the picture from then on. The first one is that of the start.</summary>
    [Authored] public float[] times = [];
    [Authored] public float[] seconds = [];
    [Authored] public float[] sizes = [];

    protected override void Awake()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnInited, RunPrepared);
    }

    protected override void Update()
    {
        if (level.OrNone() is { IsPlaying: true, IsRunCompleted: false } song) view.ortoSize = SizeAt(song.CurrentTime);
    }

    private void RunPrepared() => view.ortoSize = SizeAt(level.OrNone()?.InitStartPosition.OrNone()?.SoundtrackTime ?? 0);

    private float SizeAt(float time)
    {
        var size = sizes[0];
        for (var i = 1; i < sizes.Length && time > times[i]; i++)
        {
            var share = Math.Min((time - times[i]) / seconds[i], 1);
            size = Maths.Lerp(size, sizes[i], share * share * (3 - 2 * share));
        }

        return size;
    }
}
