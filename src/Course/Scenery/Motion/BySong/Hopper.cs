namespace Segno.Game;

/// <summary>
/// Hops from place to place in time with the song. The pose is calculated from the level's time, so it is correct wherever a run begins.
/// </summary>
[ForLevels]
public sealed class Hopper : Component
{
    // The time in seconds in which a landing flattens the object, the time until it has its shape back, and its deformations as shares of its size.
    private const float Impact = 0.06f;
    private const float Recovery = 0.3f;
    private const float Squash = 0.26f;
    private const float Stretch = 0.12f;

    // The largest lean during a hop in degrees.
    private const float Lean = 13;

    private LevelBase? level;
    private Vector3 size;

    /// <summary>The times at which the object lands, in seconds of level time and in order. Before the first time, the object is at the first place.</summary>
    [Authored] public float[] times = [];

    /// <summary>The duration of each hop in seconds.</summary>
    [Authored] public float[] seconds = [];

    /// <summary>The place at which each hop ends, relative to the parent.</summary>
    [Authored] public Vector3[] places = [];

    /// <summary>The height of each hop in world units. With 0, the object slides.</summary>
    [Authored] public float[] heights = [];

    protected override void Awake()
    {
        size = Transform.LocalScale;
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnInited, RunPrepared);
    }

    // After the finish, the song's clock returns to 0, and the object stays where it is.
    protected override void Update()
    {
        if (level.OrNull() is { IsPlaying: true, IsRunCompleted: false } song) Show(song.CurrentTime);
    }

    private void RunPrepared() => Show(level.OrNull()?.InitStartPosition.OrNull()?.SoundtrackTime ?? 0);

    internal void Show(float time)
    {
        if (times.Length == 0) return;
        var next = Array.FindIndex(times, landing => landing > time);
        if (next < 0) next = times.Length;
        var last = Math.Max(next - 1, 0);
        var start = next < times.Length ? times[next] - seconds[next] : float.MaxValue;
        if (next > 0 && time > start) Fly(places[last], next, (time - start) / seconds[next]);
        else Rest(places[last], next > 0 ? time - times[last] : Recovery);
    }

    private void Fly(Vector3 from, int hop, float share)
    {
        var way = places[hop] - from;
        var arc = 4 * heights[hop] * share * (1 - share);
        Transform.LocalPosition = Vector3.Lerp(from, places[hop], share) + new Vector3(0, arc, 0);
        var high = MathF.Sin(share * MathF.PI);
        Transform.LocalScale = size * new Vector3(1 - Stretch * high / 2, 1 + Stretch * high, 1 - Stretch * high / 2);
        var ahead = new Vector2(way.X, way.Z);
        // An object that slides over the ground does not lean, because its edge would sink into the ground.
        var lean = heights[hop] > 0 && ahead.Length() > 0.01f ? Vector2.Normalize(ahead) * Lean * MathF.Sin(share * MathF.Tau) : default;
        Transform.LocalRotation = Maths.FromEuler(new(lean.Y, 0, -lean.X));
    }

    private void Rest(Vector3 place, float since)
    {
        var left = Math.Clamp((Recovery - since) / (Recovery - Impact), 0, 1);
        var flat = Squash * Math.Min(since / Impact, left * left);
        Transform.LocalPosition = place;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = size * new Vector3(1 + flat / 2, 1 - flat, 1 + flat / 2);
    }
}
