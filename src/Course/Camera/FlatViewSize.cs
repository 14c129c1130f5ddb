namespace Segno.Game;

/// <summary>Sets the visible height of an orthographic view at each moment of the song.</summary>
[ForLevels]
public sealed class FlatViewSize : Component
{
    private LevelBase? level;

    [Authored] public TimeCameraModeChange view = null!;

    /// <summary>
    /// The start of each change in seconds of level time. `seconds` holds the duration of each change, `sizes` half the height of the view after it.
    /// The first entry is the initial state.
    /// </summary>
    [Authored] public float[] times = [];
    [Authored] public float[] seconds = [];
    [Authored] public float[] sizes = [];

    /// <summary>
    /// Half the minimum width of the view after each change, in world units. Narrow windows show more height to reach this width. A missing entry means
    /// no minimum.
    /// </summary>
    [Authored] public float[] widths = [];

    protected override void Awake()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnInited, RunPrepared);
    }

    protected override void Update()
    {
        if (level.OrNull() is { IsPlaying: true, IsRunCompleted: false } song) view.ortoSize = SizeAt(song.CurrentTime);
    }

    private void RunPrepared() => view.ortoSize = SizeAt(level.OrNull()?.InitStartPosition.OrNull()?.SoundtrackTime ?? 0);

    private float SizeAt(float time)
    {
        var aspect = Camera.Main.OrNull()?.Aspect ?? 1;
        var size = SizeAfter(0);
        for (var i = 1; i < sizes.Length && time > times[i]; i++)
        {
            var share = Math.Min((time - times[i]) / seconds[i], 1);
            size = Maths.Lerp(size, SizeAfter(i), share * share * (3 - 2 * share));
        }

        return size;

        float SizeAfter(int change) => Math.Max(sizes[change], widths.ElementAtOrDefault(change) / aspect);
    }
}
