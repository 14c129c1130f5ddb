namespace Segno.Engine;

/// <summary>Plays named states made of clips. Disabled it writes nothing and keeps the pose.</summary>
public sealed class Animator : Component
{
    [Authored] public AnimatorStates? States { get; set; }

    /// <summary>0 freezes the pose.</summary>
    [Authored] public float Speed { get; set; } = 1;
    [Authored] public bool IsRealTime { get; set; }

    public string CurrentState => throw new NotImplementedException();

    /// <summary>Share of the present state that has been played; whole loops count on.</summary>
    public float NormalizedTime => throw new NotImplementedException();

    /// <summary>Shows the state from a share of its length; the pose applies at once.</summary>
    public void Play(string state, float normalizedTime = 0) => throw new NotImplementedException();
    public void CrossFade(string state, float seconds, float normalizedTime = 0) => throw new NotImplementedException();
    public float LengthOf(string state) => throw new NotImplementedException();

    /// <summary>Back to the default state and pose.</summary>
    public void Rebind() => throw new NotImplementedException();

    public void SetInt(string parameter, int value) => throw new NotImplementedException();
    public int GetInt(string parameter) => throw new NotImplementedException();
    public void SetBool(string parameter, bool value) => throw new NotImplementedException();
    public bool GetBool(string parameter) => throw new NotImplementedException();
    public void SetTrigger(string parameter) => throw new NotImplementedException();
}

/// <summary>The states of an animator, their clips, and the ways between them.</summary>
public sealed class AnimatorStates
{
    public string Default { get; set; } = "";
    public List<State> States { get; } = [];
    public List<Transition> Transitions { get; } = [];

    /// <summary>A named clip.</summary>
    public sealed record State(string Name, AnimationClip Clip, float Speed = 1);

    /// <summary>Goes from a state (any when null) to another when the parameter has the value (true for bools and triggers), or at the clip's end without one.</summary>
    public sealed record Transition(string? From, string To, string? Parameter = null, int Value = 1, float Seconds = 0.1f);
}
