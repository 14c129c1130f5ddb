namespace Segno.Game;

/// <summary>Offers to go on from the last crown after a run has failed.</summary>
public sealed class RescuePanel : UiAnimation
{
    public RescueType rescueType => throw new NotImplementedException();

    public void RefreshButtons() => throw new NotImplementedException();
    public void StartCounting() => throw new NotImplementedException();
    public void StopCounting() => throw new NotImplementedException();
    public void StartFromLastCheckpoint() => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
}
