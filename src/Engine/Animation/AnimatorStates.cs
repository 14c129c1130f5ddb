namespace Segno.Engine;

/// <summary>The states of an animator, their clips and the transitions between them.</summary>
[Authored]
public sealed class AnimatorStates
{
    public string Default { get; set; } = "";
    public List<State> States { get; } = [];
    public List<Transition> Transitions { get; } = [];

    /// <summary>A named state: a clip and the speed at which it plays.</summary>
    [Authored]
    public sealed record State(string Name, AnimationClip Clip, float Speed = 1);

    /// <summary>
    /// A transition to another state. If `From` is null, it applies to all states. It starts when the parameter has the value `Value` (1 is true), or when a
    /// trigger with the parameter's name is set. If `Parameter` is null, it starts at the end of the clip.
    /// </summary>
    [Authored]
    public sealed record Transition(string? From, string To, string? Parameter = null, int Value = 1, float Seconds = 0.1f);
}
