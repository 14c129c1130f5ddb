namespace Segno.Engine;

/// <summary>The clip of a state, with the properties that it animates on one animator.</summary>
internal sealed class Motion(AnimatorStates.State state, Motion.Track[] tracks)
{
    // Clips up to this length in seconds do not loop, because their events could be due many times in a frame.
    private const float MinLoop = 0.01f;

    public AnimatorStates.State State { get; } = state;
    public AnimationClip.Event[] Events { get; } = [.. state.Clip.Events.OrderBy(due => due.Time)];
    public float Length => State.Clip.Length;
    public bool IsLooping => State.Clip.IsLooping && Length > MinLoop;

    /// <summary>Converts the time since the start of the state to a time in the clip, which starts again at 0 in each loop.</summary>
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
