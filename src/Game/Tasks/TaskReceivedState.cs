namespace Segno.Game;

/// <summary>How far an activity task has come.</summary>
public enum TaskReceivedState
{
    None = 0,
    ALackOf = 1,
    AgreedButNotReceived = 2,
    HaveToReceive = 3,
    AreadyFinish = 4,
}
