namespace Segno.Game;

/// <summary>Measures the frame rate of a run; no scene holds one.</summary>
public sealed class FPS : Component
{
    public static FPS? Instance => SceneSingleton<FPS>.Instance;

    public void StartCountingFps() { }
    public void StopCountingFps() { }
    public void OpenResultsScreen() { }
}
