namespace Segno.Game;

/// <summary>Forwards the device's request to pause the game.</summary>
public sealed class AndroidPauseCollector : Component
{
    public Signal PMMakePauseEvent = new();

    [SceneCallable] public void CollectPause() => PMMakePauseEvent.Raise();
}
