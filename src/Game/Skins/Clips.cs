namespace Segno.Game;

/// <summary>Short methods that create clips and states for an <see cref="Animator"/>.</summary>
public static class Clips
{
    /// <summary>Creates a looping clip. Each track animates one member of a part, with its values at given times in seconds.</summary>
    public static AnimationClip Of(string name, float length, params ReadOnlySpan<(string Part, string Member, (float Time, float Value)[] Keys)> tracks)
    {
        var clip = new AnimationClip { Name = name, Length = length, IsLooping = true };
        foreach (var (part, member, keys) in tracks)
            clip.Tracks.Add(new(part, member, new([.. keys.Select(static key => new Curve.Key(key.Time, key.Value))])));
        return clip;
    }

    /// <summary>Creates a clip that plays once and stays at its end.</summary>
    public static AnimationClip Once(string name, float length, params ReadOnlySpan<(string Part, string Member, (float Time, float Value)[] Keys)> tracks)
    {
        var clip = Of(name, length, tracks);
        clip.IsLooping = false;
        return clip;
    }

    /// <summary>
    /// Creates one state for each clip, beginning with `first`. Each entry of `ways` names a parameter and a value. The animator plays the entry's
    /// clip when the parameter has this value.
    /// </summary>
    public static AnimatorStates States(AnimationClip first, params ReadOnlySpan<(string Parameter, int Value, AnimationClip Clip)> ways) =>
        States(first, 0.12f, ways);

    public static AnimatorStates States(AnimationClip first, float seconds, params ReadOnlySpan<(string Parameter, int Value, AnimationClip Clip)> ways)
    {
        var states = new AnimatorStates { Default = first.Name };
        states.States.Add(new(first.Name, first));
        foreach (var (parameter, value, clip) in ways)
        {
            if (!states.States.Exists(state => state.Name == clip.Name)) states.States.Add(new(clip.Name, clip));
            states.Transitions.Add(new(null, clip.Name, parameter, value, seconds));
        }

        return states;
    }
}
