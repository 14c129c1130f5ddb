namespace Segno.Game;

/// <summary>The progress of an activity or of one of its tasks.</summary>
public enum TaskReceivedState
{
    None = 0,

    /// <summary>The goal is not reached yet.</summary>
    ALackOf = 1,

    /// <summary>The reward can be taken.</summary>
    AgreedButNotReceived = 2,

    /// <summary>The activity has ended, or the task gives no more rewards until the next day.</summary>
    HaveToReceive = 3,

    /// <summary>The task never gives a reward again.</summary>
    AreadyFinish = 4,
}
