namespace Segno.Engine;

/// <summary>The states of an animator, their clips, and the ways between them.</summary>
[Authored]
public sealed class AnimatorStates
{
    public string Default { get; set; } = "";
    public List<State> States { get; } = [];
    public List<Transition> Transitions { get; } = [];

    /// <summary>A named clip.</summary>
    [Authored]
    public sealed record State(string Name, AnimationClip Clip, float Speed = 1);

    /// <summary>Goes from a state (any when null) to another when the parameter has the value (true for
    /// bools and triggers), or at the clip's end without one.</summary>
    [Authored]
    public sealed record Transition(string? From, string To, string? Parameter = null, int Value = 1, float Seconds = 0.1f);
}
