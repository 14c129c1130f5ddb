namespace Segno.Game;

/// <summary>How far the loading of a level's scene has come.</summary>
public sealed class BundleLoadProgress(SceneLoading loading)
{
    public Scene? Scene => loading.Scene;

    public float GetProgress() => loading.Progress;

    /// <summary>Over, whether it went well or not.</summary>
    public bool IsDone() => loading.IsDone;

    /// <summary>Nobody wants the scene any more: it goes as soon as it has come.</summary>
    public void Drop() => Routine.RunForever(UnloadWhenThere());

    private IEnumerator UnloadWhenThere()
    {
        if (!loading.IsDone) yield return loading;
        if (loading.Scene is { IsLoaded: true } scene) World.UnloadScene(scene);
    }
}
