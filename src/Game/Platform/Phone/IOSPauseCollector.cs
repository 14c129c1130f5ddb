namespace Segno.Game;

/// <summary>Passes on that the device wants the game to pause.</summary>
public sealed class IOSPauseCollector : Component
{
    public Signal PMMakePauseEvent = new();

    [SceneCallable] public void CollectPause() => PMMakePauseEvent.Raise();
}
