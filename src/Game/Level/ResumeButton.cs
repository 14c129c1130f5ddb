namespace Segno.Game;

/// <summary>Lets a paused run go on after a countdown.</summary>
public sealed class ResumeButton : Component
{
    [Authored] public float TimeForResume = 3;

    public void Clicked() => throw new NotImplementedException();
}
