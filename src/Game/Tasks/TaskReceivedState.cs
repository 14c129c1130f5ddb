namespace Segno.Game;

/// <summary>The progress of an activity task.</summary>
public enum TaskReceivedState
{
    None = 0,
    ALackOf = 1,
    AgreedButNotReceived = 2,
    HaveToReceive = 3,
    AreadyFinish = 4,
}
