namespace Segno.Engine;

/// <summary>A state's clip, tied to the members that it moves below one animator.</summary>
internal sealed class Motion(AnimatorStates.State state, Motion.Track[] tracks)
{
    // Shorter ones are a pose: their events would come more often than frames.
    private const float ShortestLoop = 0.01f;

    public AnimatorStates.State State { get; } = state;
    public AnimationClip.Event[] Events { get; } = [.. state.Clip.Events.OrderBy(due => due.Time)];
    public float Length => State.Clip.Length;
    public bool IsLooping => State.Clip.IsLooping && Length > ShortestLoop;

    /// <summary>The time in the clip for a time in the state, where whole loops count on.</summary>
    public float ClipTime(double time) => IsLooping ? (float)(time - Math.Floor(time / Length) * Length) : (float)Math.Clamp(time, 0, Math.Max(Length, 0));

    public void Pose(double time)
    {
        var clipTime = ClipTime(time);
        foreach (var track in tracks) track.Member.Pose(track.Part, track.Curve.At(clipTime));
    }

    public void BlendFrom(double time)
    {
        var clipTime = ClipTime(time);
        foreach (var track in tracks) track.Member.BlendFrom(track.Part, track.Curve.At(clipTime));
    }

    public readonly record struct Track(AnimatedMember Member, int Part, Curve Curve);
}
